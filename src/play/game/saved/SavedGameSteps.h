#pragma once
#include <memory>
#include <optional>
#include <string>

#include "net/api/multiplayer/DeleteSavedGameRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

struct GameSession;

// Creates a runner for a request about the saved game. The player can cancel only after an error; the error code
// `quietError` shows no dialog.
Ref<ExecuteRequestCommand> CreateSavedGameRunner(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                                 const std::string& progressText, std::int32_t quietError = 0);

enum class Progress { Shown, Hidden };
// Returns nullopt if the server has no saved game, or if the player gave up after a failure.
RoutineOf<std::optional<SavedGame>> LookUpSavedGame(Ref<BaseCommand> parent, std::string progressText,
                                                    Progress progress = Progress::Shown);

Ref<DeleteSavedGameRequest> CreateDeleteRequest(const SavedGame& game);

// Deletes the server's saved game if it is the given one. Failures are shown to the player and otherwise ignored.
Routine DeleteSavedGame(Ref<BaseCommand> parent, std::shared_ptr<GameSession> game, std::string progressText);

// Deletes, in the background, a game that the server may have created although the set-up request was abandoned or its
// reply got lost. Otherwise that game would be offered to the player later.
void ForgetUnplayedGame();
