#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"

// Runs one of `GameLogic`'s set-up handlers. When the reply describes a game that can't be played, it tells the player
// and answers false.
//   if (!co_await TryToSetUpGame(Ref<BaseCommand>(this), [&] { GameLogic::HandleGameSetupRequest(*request); })) …
RoutineOf<bool> TryToSetUpGame(Ref<BaseCommand> parent, std::function<void()> setUp);
