package app.quorvi.headlessstart

import android.os.Handler
import android.os.Looper
import expo.modules.apploader.AppLoaderProvider
import expo.modules.interfaces.taskManager.TaskManagerInterface
import expo.modules.interfaces.taskManager.TaskServiceInterface
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/**
 * Keeps positions and geofence events coming when the worker opens an app that Android had started
 * for such an event, without a screen.
 *
 * expo-task-manager registers that app's JS runtime as headless and, two seconds after the last
 * event, drops the registration, even if an activity has taken the runtime over. No event reaches JS
 * from then on. So when an activity resumes, its runtime is registered again, as an ordinary one.
 *
 * Remove this module once expo-task-manager contains https://github.com/expo/expo/pull/47958.
 */
class HeadlessStartModule : Module() {
  private val mainThread = Handler(Looper.getMainLooper())

  override fun definition() = ModuleDefinition {
    Name("HeadlessStart")

    // Posted to the main thread, where expo-task-manager receives events: this one can come from the
    // JS thread.
    OnActivityEntersForeground { mainThread.post { registerRuntime() } }
  }

  private fun registerRuntime() {
    // While JS loads, the event is held back. If the worker has closed the app meanwhile,
    // `invalidateApp` would destroy the runtime, and the events that it is about to handle.
    if (appContext.currentActivity == null) return
    val context = appContext.reactContext ?: return
    val taskManager = appContext.legacyModule<TaskManagerInterface>() ?: return
    val taskService = appContext.legacyModuleRegistry
      .getSingletonModule("TaskService", TaskServiceInterface::class.java) ?: return
    val appKey = taskManager.appScopeKey ?: return

    AppLoaderProvider.getLoader("react-native-headless", context)?.invalidateApp(appKey)
    // `invalidateApp` posts its work too. Until that is done, the runtime counts as headless.
    mainThread.post { taskService.setTaskManager(taskManager, appKey, context.packageName) }
  }
}
