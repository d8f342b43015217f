package app.quorvi.expoworkarounds

import android.app.Activity
import android.content.Context
import android.os.Build
import android.os.Bundle
import android.os.Handler
import android.os.Looper
import android.os.Process
import android.os.SystemClock
import expo.modules.core.interfaces.InternalModule
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityLifecycleListener
import expo.modules.core.interfaces.ReactNativeHostHandler
import expo.modules.interfaces.taskManager.TaskServiceProviderHelper

/** Works around bugs in Expo's packages. `docs/architecture.md` says when each part can go. */
class ExpoWorkaroundsPackage : Package {
  /**
   * Creates expo-task-manager's service with the application as its context. By default it gets
   * that of the first JS runtime, to which it holds a weak reference and which a reload destroys.
   * From then on, every attempt to start or stop the tracker is rejected.
   *
   * This is called for each new JS runtime, before any package creates its singletons. The start of
   * the process would be too early: the service registers the stored geofences again, and their
   * initial events would start JS whenever a push starts the process.
   */
  override fun createInternalModules(context: Context): List<InternalModule> {
    TaskServiceProviderHelper.getTaskServiceImpl(context.applicationContext)
    return emptyList()
  }

  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> =
    listOf(CrashHandler)

  override fun createReactActivityLifecycleListeners(
    activityContext: Context,
  ): List<ReactActivityLifecycleListener> = listOf(SplashScreenListener(), CrashHandler)
}

/**
 * Lets Android 12 and 13 remove the splash screen themselves. While an exit listener is set, they
 * leave it to the app, but expo-splash-screen drops its listener when the activity first stops. A
 * worker who left the app while it started then came back to a splash screen that never went away.
 */
private class SplashScreenListener : ReactActivityLifecycleListener {
  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      activity.splashScreen.clearOnExitAnimationListener()
    }
  }
}

private const val STARTUP_MS = 60_000L
private const val RECOVERY_MS = 10_000L

/**
 * Crashes the app after an uncaught exception, as React Native does by default. Expo passes the
 * exception to listeners such as expo-updates instead, and React Native destroys its instance. The
 * worker then saw a white screen for as long as the tracker kept the process alive.
 *
 * Shortly after the start, the crash waits for expo-updates to mark a failed update and look for a new
 * one. expo-updates then restarts React Native, but the activity stays white, as its surface is no
 * longer attached. Only a new activity shows the app again, so that cancels the crash.
 *
 * Some callers run in a task that would catch the exception, so the main thread throws it.
 */
private object CrashHandler : ReactNativeHostHandler, ReactActivityLifecycleListener {
  private val mainThread = Handler(Looper.getMainLooper())

  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    val uptime = SystemClock.elapsedRealtime() - Process.getStartElapsedRealtime()
    val delay = if (uptime < STARTUP_MS) RECOVERY_MS else 0L
    mainThread.postDelayed({ throw exception }, delay)
  }

  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) =
    mainThread.removeCallbacksAndMessages(null)
}
