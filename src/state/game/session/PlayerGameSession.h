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

// A game as one of its players plays it.
struct PlayerGameSession {
  explicit PlayerGameSession(std::shared_ptr<Player> player = nullptr);
  ~PlayerGameSession();

  std::shared_ptr<Player> player;

  // What they play with
  std::vector<ClubItem> equippedClubs;
  std::optional<ClubItem> previousDriver;  // the first one that was offered on a tee is offered on all
  BallSetItem equippedBallSet;
  std::string startingBallSetId;
  std::vector<PowerUpItem> powerUpItems;

  // The shot being prepared. Both records are there from the start.
  std::shared_ptr<ShotParameters> shotParameters;
  std::shared_ptr<SwingMeterParameters> swingMeterParameters;
  bool advancedPuttingView = false;
  bool isLoadingNextShot = false;  // in a game with others: their client isn't ready yet

  // How far they have come
  std::vector<PlayerHoleSession> holeSessions;  // one for each hole of the game
  std::int32_t totalScore = 0, totalSkinsWon = 0;
  std::int32_t matchPlayScoreDifferential = 0;  // their total less the opponent's
  bool isComplete = false;
  bool isForfeited = false;  // out of the game, for whatever reason
  bool isDQ = false;         // they ran out of time too often
  bool isHioChallengeActive = false, usedCountryClubPass = false, usedSuperPass = false;
  NextShotPotential resultStatus;
  ExperiencePointStats experiencePointStats;
  StrokePlayStats strokePlayStats;
  SkillChallengeStats skillChallengeStats;

  const ClubItem* GetClubOfType(std::string_view clubType) const;  // "P", "9I"; none when it isn't in the bag
  std::shared_ptr<ShotResult> GetLastShotResult() const;           // on whichever hole; none before the first
  int GetNumberOfUnfinishedHoles() const;                          // a hole without a shot counts as one

  // Without the power-up there are no shots left, and setting them changes nothing.
  const PowerUpItem* GetPowerUpItemByBenefitType(PowerUpBenefit type) const;
  std::int32_t DoraVezShotsLeft() const;
  void SetDoraVezShotsLeft(std::int32_t count);
  std::int32_t RuvizuDidShotsLeft() const;
  void SetRuvizuDidShotsLeft(std::int32_t count);
};
