#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"

class GameSetupRequest;

// Runs one of `GameLogic`'s set-up handlers. If the reply describes a game that can't be played, shows an error and
// returns false.
//   if (!co_await TryToSetUpGame(Ref<BaseCommand>(this), [&] { GameLogic::HandleGameSetupRequest(*request); })) …
RoutineOf<bool> TryToSetUpGame(Ref<BaseCommand> parent, std::function<void()> setUp);

// Asks the server for a game. Errors have already been shown to the player, who may want to change clubs first.
enum class GameCreation { Ready, Failed, OtherClubsWanted };
RoutineOf<GameCreation> AskForGame(Ref<BaseCommand> parent, Ref<GameSetupRequest> request, std::string message,
                                   std::function<void()> whenGranted = nullptr);

// Creates a game on the server and makes it the active one.
//   if (co_await CreateGame(Ref<BaseCommand>(this), request) != GameCreation::Ready) co_return false;
RoutineOf<GameCreation> CreateGame(Ref<BaseCommand> parent, Ref<GameSetupRequest> request);
RoutineOf<GameCreation> CreateGame(Ref<BaseCommand> parent, Ref<GameSetupRequest> request, std::function<void()> setUp);
