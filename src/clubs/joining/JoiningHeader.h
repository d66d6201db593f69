#pragma once
#include <functional>

class BaseCommand;

// Shows the header of the screens for finding and founding a club.
void ShowJoiningHeader(BaseCommand* screen, std::function<void()> onBack);
