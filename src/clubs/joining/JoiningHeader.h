#pragma once
#include <functional>

class BaseCommand;

// The header of the screens on which players find or found a club: what they own, and the way back.
void ShowJoiningHeader(BaseCommand* screen, std::function<void()> onBack);
