#pragma once
#include <memory>
#include <string>

#include "core/terms/GameType.h"

struct GameSession;
struct HIOHole;
struct Player;
struct PlayerGameSession;
struct SavedGame;
struct SavedMultiplayerGame;
struct ShotParameters;
struct ShotResult;
enum class BallPurchaseNotification;
enum class GreenSpeed;
enum class NextShotPotential;

// What screens and flows ask about the game being played. The rules that make and change it are in `rules/`, under the
// same name. "Active" is whose turn it is; "local" is the signed-in player.
namespace GameLogic {
const std::shared_ptr<GameSession>& ActiveGameSession();  // the last one, until the next replaces it
bool HasGameSession();

// These throw when there is no game.
GameSession& Game();
PlayerGameSession& ActiveSession();
ShotParameters& ActiveShot();

// The kind of game. Without a game the answer is no.
bool IsStrokePlay();
bool IsSkillChallenge();
bool IsMatchPlay();
bool IsAlternateShot();
bool IsSkins();
bool IsInPracticePutting();
bool IsWinnerCircleGame();
bool IsTraining();  // the tutorial's driving range
bool IsMultiplayer();
bool HasMultiplePlayers();  // who are still in it
int MultiplayerCount();
bool IsCoinGame();
bool IsBattle();
bool IsSingleRoundTournament();
bool IsCustomTournament();
bool IsInSetOfTheWeekGame();
bool IsInTurfWarGame();
bool IsVelMoraGame();        // in a venue's bay
bool IsActiveVelMoraGame();  // and its room still stands
bool IsUsingASwingDevice();
bool HasShotTimer();

bool IsGreenSpeedValid(std::string_view name);
bool IsGreenSpeedSupported(GreenSpeed speed, bool isPractice);
bool IsEmptySavedGame(const SavedGame* game);
bool IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game);  // this client can take it up

// The players. Those that answer a reference throw when there is no such player.
bool IsLocalPlayerActive();
std::shared_ptr<PlayerGameSession> LocalMultiplayerSession();
std::shared_ptr<Player> LocalMultiplayer();
std::shared_ptr<PlayerGameSession> FindRemoteSession();  // the first of another player
PlayerGameSession& RemoteMultiplayerSessionFor2GameMatch();
Player& RemoteMultiplayerFor2GameMatch();
Player& GetMultplayerByUserId(const std::string& userId);
std::shared_ptr<Player> TryGetMultiplayerByUserId(const std::string& userId);
PlayerGameSession& PlayerGameSessionForPlayer(const std::string& userId);
bool IsRemotePlayerActive();  // still connected, and not forfeited
bool CanDropGame();
bool CanConcedeHole();
bool CanPickUpBall();
bool CanRestartGame();

// The lie of the shot being prepared, and what helps with it
bool IsOnGreen(bool countsFringe);
inline bool DistanceIsInFeet() { return IsOnGreen(true); }
bool AllowSpin();
bool IsApproachShot();
bool ShowAimerLock();                              // only desktop builds have one
bool IsShotResultOnGreen(const ShotResult& shot);  // it was played from the green or the fringe
bool LastShotOnGreen();
bool ShotDisplayEnabled();
bool ShouldDisplayShotPanel();
bool PuttPreviewEnabled();
bool PuttVisualizationEnabled();
bool IsInPuttPreviewMode();
bool IsInAdvancedPuttingView();
bool AdvancedPuttingAvailable();
bool IsMulliganAllowed();
GimmeCode GetGimmeCode();
bool CheckForGimme();  // the next putt is given
bool IsHioChallengeAvailable();
const HIOHole* GetActiveHioChallenge();
inline constexpr const char* slowMeterId = "JEX_SLOW_METER_BOOST";
bool IsSlowBoostEnabled();
void AddSlowMeterPowerUpDef();  // from the configuration, when the downloaded equipment lacks it

// Offers and prompts
BallPurchaseNotification ShouldShowPurchaseBall();
bool CheckForPremiumPurchaseOption();
std::string ActivePlayerReplacementBallId();
bool LocalPlayerHasBallWithReplacement();
bool ShowCountryClubPass();
bool ShowActiveSponsorDisplay();
bool ShouldDisplaySaveAccountPrompt();  // a guest who hasn't declined for good, between two games

// The holes
int CurrentHoleIndex();
int CurrentHoleNumber();  // on its course
int HoleNumber();         // as the player reads it
bool RandomHole();
bool HasCourseName();  // true when the hole has none, so that the course's own name holds
bool IsFrontCourse();
bool IsBackCourse();
bool IsfullCourse();
bool IsTiebreakerHole();  // one was added to the game
bool IsTieBreakerShot();  // and it is being played

// What is at stake in a game with others
bool ShouldDisplayFinalHoleMessage();
bool ShouldDisplayDormie();
NextShotPotential GetNextShotPotential();
bool NextShotPotentialEnabled();
}  // namespace GameLogic
