package com.talvo.calls

import android.app.PendingIntent
import android.app.Service
import android.content.Intent
import android.content.pm.ServiceInfo
import android.os.Build
import android.os.IBinder
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import androidx.core.app.ServiceCompat

private const val CHANNEL = "calls-running"
private const val NOTICE = 4711

/** Android silences the microphone of an app that leaves the front, unless such a service runs. */
class CallService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    val title = intent?.getStringExtra("title")
    val text = intent?.getStringExtra("text")
    NotificationManagerCompat.from(this).createNotificationChannel(
      NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_LOW)
        .setName(text ?: CHANNEL)
        .build()
    )
    val opening = packageManager.getLaunchIntentForPackage(packageName)?.let {
      PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE)
    }
    val icon = resources.getIdentifier("notification_icon", "drawable", packageName)
    val notice = NotificationCompat.Builder(this, CHANNEL)
      .setSmallIcon(if (icon != 0) icon else applicationInfo.icon)
      .setContentTitle(title)
      .setContentText(text)
      .setContentIntent(opening)
      .setCategory(NotificationCompat.CATEGORY_CALL)
      .setOngoing(true)
      .build()
    val kind =
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE else 0
    // Refused without the right to record, and then there is nothing to keep.
    runCatching { ServiceCompat.startForeground(this, NOTICE, notice, kind) }.onFailure { stopSelf() }
    return START_NOT_STICKY
  }

  override fun onTaskRemoved(rootIntent: Intent?) = stopSelf()
}
