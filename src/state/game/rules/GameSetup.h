#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/terms/GameType.h"
#include "engine/object/Object.h"
#include "engine/object/ProcessWide.h"

class GameSetupRequest;
struct GameSession;
struct GameSetupData;
struct InGameShootoutsNavSession;
struct MpGameIdentifier;
struct Player;
struct PracticeGreen;
struct ResumeGameData;
struct SavedGame;

// Creates the active game from the server's setup or saved game. Throws if the reply is unusable; the previous game
// then stays active.
namespace GameLogic {
inline ProcessWide<bool> showCountryClubPass;

struct Participants {
  std::map<std::string, std::shared_ptr<Player>> players;  // by user id
  std::string activeUserId;
  std::shared_ptr<InGameShootoutsNavSession> shootout;
};
Participants CreateDefaultPlayerDictionary();  // the signed-in player alone

std::shared_ptr<GameSession> HandleGameSetupRequest(GameSetupRequest& request,
                                                    const Participants& participants = CreateDefaultPlayerDictionary());
void HandlePracticePuttingGameSetupRequest(GameSetupRequest& request, const PracticeGreen& green);
void HandleResumeGame(const SavedGame& saved, const ResumeGameData& reply,
                      const Participants& participants = CreateDefaultPlayerDictionary());
void HandleVelMoraGameSession(const MpGameIdentifier& identifier);

// Steps shared by setup and resume
std::vector<std::string> GetParticipants(const GameSetupData& reply);
void HandleCommonGameSetup(GameSession& game, const GameSetupData& reply, const Participants& participants);
void HandleTeamSetUp(GameSession& game, const GameSetupData& reply);
void ClearGameEndResults();

Ref<GameSetupRequest> CreateRestartGameRequest();
Ref<GameSetupRequest> CreatePracticePuttingGameRequest(const PracticeGreen& green);

// Choices of holes, as the server writes them: "front_9", "random_3", "hole_7"
CourseMode ConvertHoleStringToCourseMode(const std::string& holes);
std::string ConvertCourseModeToHoleString(CourseMode mode);
std::string GetNumOfHoles(const GameSession& game);
std::string HolesText(const std::string& holes);          // as players read it
std::string ConvertHoleString(const std::string& holes);  // the same in capitals
CourseMode GetCourseModeForResume(const ResumeGameData& reply);
std::optional<std::string> GetGameIdFromSavedGameName(const std::optional<std::string>& name);

// Players who are still loading the next shot, in multiplayer games
void SetLoadingFlags(bool isLoading);  // for all players who haven't forfeited
inline void MarkAllPlayersAsLoading() { SetLoadingFlags(true); }
inline void MarkAllPlayersAsLoaded() { SetLoadingFlags(false); }
void MarkPlayerAsLoaded(const std::string& userId);
}  // namespace GameLogic
