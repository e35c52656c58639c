// The line to the device's own part of the game.
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/object.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// What the device calls with its messages.
struct AndroidMessageListener {
    std::function<void(const std::string &)> callback;
    // Passes a message on.
    void OnCallback(const std::string &message) const {
        if (callback) callback(message);
    }
};

class AndroidBridgeController : public SceneSingleton<AndroidBridgeController> {
public:
    using Callback = std::function<void(const std::string &)>;

    // The callback gets the next message, once. Without a live controller nothing is called.
    static void Call(const std::string &methodName, Callback callback);
    // Calls a static method of the device; the callback is treated as in Call.
    static void CallStatic(const std::string &methodName, Callback callback);
    // Gives a message to whoever asked last.
    void CallBack(const std::string &json);
    // Greets the device.
    void SendMsg();

    // Listens to the device, but not in development mode.
    void FirstFrame() override;
    // Stops listening.
    void Destroyed() override { listener = {}; }

    std::shared_ptr<AndroidMessageListener> listener;
    Callback callback;
};

// Where the device is.
struct LocationModel {
    int errorCode = 0;
    double latitude = 0, longitude = 0;
    std::string city, province, country, cityCode, countryCode, address;

    FIELDS(errorCode, latitude, longitude, city, province, country, cityCode, countryCode, address)
};

}  // namespace Orvane::Game::Lumbrell
