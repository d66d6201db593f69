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

// Queries about the current game for screens and flows. The functions of this namespace that create and change the game
// are in `rules/`, and those that prepare a shot in `play/shot/setup/`. "Active" is the player whose turn it is,
// "local" the signed-in player.
namespace GameLogic {
const std::shared_ptr<GameSession>& ActiveGameSession();  // stays set after the game, until the next one replaces it
bool HasGameSession();

// These throw when there is no game.
GameSession& Game();
PlayerGameSession& ActiveSession();
ShotParameters& ActiveShot();

// The kind of game; false without a game
bool IsStrokePlay();
bool IsSkillChallenge();
bool IsMatchPlay();
bool IsAlternateShot();
bool IsSkins();
bool IsInPracticePutting();
bool IsWinnerCircleGame();
bool IsTraining();  // the tutorial's driving range
bool IsMultiplayer();
bool HasMultiplePlayers();  // who haven't forfeited
int MultiplayerCount();
bool IsCoinGame();
bool IsBattle();
bool IsSingleRoundTournament();
bool IsCustomTournament();
bool IsInSetOfTheWeekGame();
bool IsInTurfWarGame();
bool IsVelMoraGame();        // played in a venue's bay
bool IsActiveVelMoraGame();  // played in a venue's room that still exists
bool IsUsingASwingDevice();
bool HasShotTimer();

bool IsGreenSpeedValid(std::string_view name);
bool IsGreenSpeedSupported(GreenSpeed speed, bool isPractice);
bool IsEmptySavedGame(const SavedGame* game);
bool IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game);  // whether this client can resume the game

// The players. Functions that return a reference throw if there is no such player.
bool IsLocalPlayerActive();
std::shared_ptr<PlayerGameSession> LocalMultiplayerSession();
std::shared_ptr<Player> LocalMultiplayer();
std::shared_ptr<PlayerGameSession> FindRemoteSession();  // first session of another player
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

// The lie of the current shot, and the aids for it
bool IsOnGreen(bool countsFringe);
inline bool DistanceIsInFeet() { return IsOnGreen(true); }
bool AllowSpin();
bool ShowAimerLock();                              // only desktop builds have one
bool IsShotResultOnGreen(const ShotResult& shot);  // whether the shot started on the green or fringe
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
bool CheckForGimme();  // whether the next putt is conceded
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
bool ShouldDisplaySaveAccountPrompt();  // only for guests who haven't opted out, between games

// The holes
int CurrentHoleIndex();
int CurrentHoleNumber();  // number on the course
int HoleNumber();         // number shown to the player
bool RandomHole();
bool HasCourseName();  // true if the hole has no course name of its own, so the game's course applies
bool IsFrontCourse();
bool IsBackCourse();
bool IsfullCourse();
bool IsTiebreakerHole();  // a tie-break hole was added to the game
bool IsTieBreakerShot();  // a tie-break hole is being played

// Stakes in a multiplayer game
bool ShouldDisplayFinalHoleMessage();
bool ShouldDisplayDormie();
NextShotPotential GetNextShotPotential();
bool NextShotPotentialEnabled();
}  // namespace GameLogic
