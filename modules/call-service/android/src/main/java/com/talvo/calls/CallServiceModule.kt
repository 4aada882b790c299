package com.talvo.calls

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class CallServiceModule : Module() {
  private val intent: Intent?
    get() = appContext.reactContext?.let { Intent(it, CallService::class.java) }

  override fun definition() = ModuleDefinition {
    Name("CallService")

    Function("start") { title: String, text: String ->
      val service = intent?.putExtra("title", title)?.putExtra("text", text)
      // Refused once the app has left the front: the call itself goes on.
      runCatching { appContext.reactContext?.startService(service) }
      Unit
    }

    Function("stop") {
      intent?.let { appContext.reactContext?.stopService(it) }
      Unit
    }

    OnDestroy {
      intent?.let { appContext.reactContext?.stopService(it) }
    }
  }
}
