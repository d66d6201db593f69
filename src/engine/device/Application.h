#pragma once
#include <string>
#include <string_view>

#include "engine/object/Event.h"

// The application's state and lifecycle. Components are notified through their hooks.
namespace Application {
void SetPaused(bool paused);  // a minimised window pauses
void SetFocused(bool focused);
bool IsPaused();

void Quit();  // ends the program after this frame
bool IsQuitting();
void NotifyQuitting();  // called last, before the world is destroyed

// `LaunchAddress` is the link that the client was started with, or empty; `OnDeepLink` reports links that arrive later.
const std::string& LaunchAddress();
void SetLaunchAddress(std::string address);
Event<void(const std::string& address)>& OnDeepLink();

// Raised when the system wants memory back. Level "20": the window was minimised.
Event<void(const std::string& level)>& OnTrimMemory();
}  // namespace Application
