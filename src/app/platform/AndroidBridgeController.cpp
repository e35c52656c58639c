/*
 * Passes calls to the platform and hands the next message to the callback stored last. Messages
 * travel from Platform through listener to CallBack. There is one callback slot, so a new call
 * replaces a question still waiting.
 */
#include "app/platform/AndroidBridgeController.h"

#include "app/platform/Platform.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(AndroidBridgeController);

void AndroidBridgeController::FirstFrame() {
    if (AppConfig::IsDebug()) return;
    if (!listener) {
        listener = std::make_shared<AndroidMessageListener>();
        listener->callback = [self = Ref(this)](const std::string &message) {
            if (self) self->CallBack(message);
        };
    }
    // Platform's function holds listener weakly, so it does not keep it alive after Destroyed lets
    // go.
    Platform::SetListener([listener = std::weak_ptr(listener)](const std::string &message) {
        if (const auto live = listener.lock()) live->OnCallback(message);
    });
}

void AndroidBridgeController::Call(const std::string &methodName, Callback callback) {
    if (!instance) return;
    // Stored before the platform is called, so that an answer coming at once finds it.
    instance->callback = std::move(callback);
    Platform::Call(methodName);
}

void AndroidBridgeController::CallStatic(const std::string &methodName, Callback callback) {
    if (!instance) return;
    instance->callback = std::move(callback);
    Platform::CallStatic(methodName);
}

// The slot is emptied before answer runs, so answer may itself use Call without losing the new
// callback.
void AndroidBridgeController::CallBack(const std::string &json) {
    // Later messages are no answer to this question any more.
    if (const Callback answer = std::exchange(callback, {})) answer(json);
}

void AndroidBridgeController::SendMsg() { Platform::Greet("一马当先"); }

}  // namespace Orvane::Game::Lumbrell
