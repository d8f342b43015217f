package app.quorvi.smscode

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import androidx.core.content.ContextCompat
import com.google.android.gms.auth.api.phone.SmsRetriever
import com.google.android.gms.common.api.CommonStatusCodes
import com.google.android.gms.common.api.Status
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Waits up to five minutes for the login SMS through the SMS Retriever API. It needs no permission:
 * Google Play services deliver only a message that ends with the app's signature hash.
 */
class SmsCodeModule : Module() {
  private var receiver: BroadcastReceiver? = null

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("SmsCode")
    Events("message")

    AsyncFunction("start") { promise: Promise ->
      listen()
      SmsRetriever.getClient(context).startSmsRetriever()
        .addOnSuccessListener { promise.resolve() }
        .addOnFailureListener { promise.reject(CodedException("ERR_SMS_CODE", it.message, it)) }
    }

    OnStopObserving { stopListening() }
    OnDestroy { stopListening() }
  }

  private fun listen() {
    if (receiver != null) return
    val listener = object : BroadcastReceiver() {
      override fun onReceive(context: Context, intent: Intent) {
        @Suppress("DEPRECATION")
        val status = intent.extras?.get(SmsRetriever.EXTRA_STATUS) as? Status
        if (status?.statusCode != CommonStatusCodes.SUCCESS) return
        val text = intent.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE) ?: return
        sendEvent("message", mapOf("text" to text))
      }
    }
    // Only Google Play services hold SEND_PERMISSION, so no other app can send this broadcast.
    ContextCompat.registerReceiver(
      context,
      listener,
      IntentFilter(SmsRetriever.SMS_RETRIEVED_ACTION),
      SmsRetriever.SEND_PERMISSION,
      null,
      ContextCompat.RECEIVER_EXPORTED,
    )
    receiver = listener
  }

  private fun stopListening() {
    receiver?.let { appContext.reactContext?.unregisterReceiver(it) }
    receiver = null
  }
}
