#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "shop/equipment/EquipmentItem.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/game/session/RoundStats.h"

struct Player;
struct PowerUpItem;
struct ShotParameters;
struct ShotResult;
struct SwingMeterParameters;
enum class NextShotPotential;
enum class PowerUpBenefit;

// A player's state in a game.
struct PlayerGameSession {
  explicit PlayerGameSession(std::shared_ptr<Player> player = nullptr);
  ~PlayerGameSession();

  std::shared_ptr<Player> player;

  // Equipment
  std::vector<ClubItem> equippedClubs;
  std::optional<ClubItem> previousDriver;  // the first driver offered on a tee; offered on all later tees
  BallSetItem equippedBallSet;
  std::string startingBallSetId;
  std::vector<PowerUpItem> powerUpItems;

  // The shot being prepared. Both records are there from the start.
  std::shared_ptr<ShotParameters> shotParameters;
  std::shared_ptr<SwingMeterParameters> swingMeterParameters;
  bool advancedPuttingView = false;
  bool isLoadingNextShot = false;  // only in multiplayer games

  // Progress
  std::vector<PlayerHoleSession> holeSessions;  // one for each hole of the game
  std::int32_t totalScore = 0, totalSkinsWon = 0;
  std::int32_t matchPlayScoreDifferential = 0;  // own total minus the opponent's
  bool isComplete = false;
  bool isForfeited = false;  // out of the game, for whatever reason
  bool isDQ = false;         // they ran out of time too often
  bool isHioChallengeActive = false, usedCountryClubPass = false, usedSuperPass = false;
  NextShotPotential resultStatus;
  ExperiencePointStats experiencePointStats;
  StrokePlayStats strokePlayStats;
  SkillChallengeStats skillChallengeStats;

  const ClubItem* GetClubOfType(std::string_view clubType) const;  // "P", "9I"; null if not in the bag
  std::shared_ptr<ShotResult> GetLastShotResult() const;           // on any hole; null before the first shot
  int GetNumberOfUnfinishedHoles() const;                          // including holes without a shot

  // Without the power-up, the getters return 0 and the setters do nothing.
  const PowerUpItem* GetPowerUpItemByBenefitType(PowerUpBenefit type) const;
  std::int32_t DoraVezShotsLeft() const;
  void SetDoraVezShotsLeft(std::int32_t count);
  std::int32_t RuvizuDidShotsLeft() const;
  void SetRuvizuDidShotsLeft(std::int32_t count);
};
