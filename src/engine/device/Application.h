#pragma once
#include <string>
#include <string_view>

#include "engine/object/Event.h"

// The client's life as a program, told to every component and to who listens.
namespace Application {
void SetPaused(bool paused);  // a minimised window pauses
void SetFocused(bool focused);
bool IsPaused();

void Quit();  // ends the program after this frame
bool IsQuitting();
void TellQuitting();  // the last thing before the world ends

// The address that the client was started with, or empty; and one that arrives while it runs.
const std::string& LaunchAddress();
void SetLaunchAddress(std::string address);
Event<void(const std::string& address)>& OnDeepLink();

// The system wants memory back. "20": the window was minimised.
Event<void(const std::string& level)>& OnTrimMemory();
}  // namespace Application
