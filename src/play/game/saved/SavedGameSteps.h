#pragma once
#include <memory>
#include <optional>
#include <string>

#include "net/api/multiplayer/DeleteSavedGameRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

struct GameSession;

// A runner for a request about the saved game, which can be given up only after an error. The failure with the number
// `quietError` shows no dialog.
Ref<ExecuteRequestCommand> CreateSavedGameRunner(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                                 const std::string& progressText, std::int32_t quietError = 0);

enum class Progress { Shown, Hidden };
// Answers none when the server has none, and after a failure that the player has given up on.
RoutineOf<std::optional<SavedGame>> LookUpSavedGame(Ref<BaseCommand> parent, std::string progressText,
                                                    Progress progress = Progress::Shown);

Ref<DeleteSavedGameRequest> CreateDeleteRequest(const SavedGame& game);

// Deletes that game, if the server has saved it: another one waits for the player. Failures are shown, and the flow
// goes on.
Routine DeleteSavedGame(Ref<BaseCommand> parent, std::shared_ptr<GameSession> game, std::string progressText);

// After a set-up that nobody waited for, or whose answer got lost: the server may have made the game all the same.
// Behind whatever the player does next, it is deleted before it can be offered to them.
void ForgetUnplayedGame();
