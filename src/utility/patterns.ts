/** Latin letters, with what stands between them in names such as Al-Otaibi or O'Neill. */
export const latinName = (longest: number | "" = "") =>
	new RegExp(`^(?=[ .'’-]*[a-zA-Z])[a-zA-Z .'’-]{1,${longest}}$`);

/**
 * The forms that typed values must have. Each reads its text in one pass: no
 * group may match the same signs in two ways, or a long text freezes the app.
 */
export const patterns = {
	email: /^[\w+]+([.-][\w+]+)*@\w+([.-]\w+)*\.\w{2,}$/,
	name: latinName(30),
	letters: latinName(),
	identity: /^[0-9a-zA-Z]+$/,
	captcha: /^[0-9a-zA-Z]{3,8}$/,
	decimal: /^\d*(\.\d*)?$/,
};
