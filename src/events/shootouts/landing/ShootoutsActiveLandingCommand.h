#pragma once
#include "core/events/DeepLink.h"
#include "events/shootouts/flow/ShootoutsPanelCommand.h"
#include "events/shootouts/flow/ShootoutsWatch.h"
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "events/shootouts/views/ShootoutsButton.h"

class BasePanel;
class ShootoutsLandingPanel;

// Runs the shootout that the player is in or may join: the steps before its screen, the screen, and its subscreens.
class ShootoutsActiveLandingCommand final : public ShootoutsPanelCommand {
 public:
  enum class DetailedResult { None, PlayGame, ZazUraz, CountryClub, DeepLink };

  DetailedResult detailedResult = DetailedResult::None;  // where the player goes on
  DeepLinkPtr deepLinkResult;
  Ref<BasePanel> versusPanel;  // stays up until the game has loaded

 private:
  using State = ShootoutsLandingState;

  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  void Cleanup() override;
  void OnBackButton() override { Exit(); }
  std::string HeaderLineStringId() const override;
  std::string HeaderSubLine() const override;
  Color HeaderColor() const override;

  std::int32_t FirstRoundShown() const;
  RoutineOf<bool> ShowPanel();
  RoutineOf<bool> UpdateComponents();  // Both return false after a failure, with the reason in `result`.
  Routine Listen();
  Routine ShowNews();
  RoutineOf<bool> ShowRoundNotification();

  RoutineOf<bool> HandleClick(Ref<GameObject> clicked);  // false: the player leaves
  Routine HandleButton(Ref<GameObject> clicked, ShootoutsButton::ArchetypeType archetype);
  Routine ShowRound(std::int32_t roundNumber);
  void ShowPage(State::ModeType mode);
  Routine Play();
  Routine ShowSponsors();
  Routine DisplayState(std::string textId);

  Routine UpdateLeaderboardDataChangeMode(std::int32_t roundNumber);
  void UpdateRankMovement(const ShootoutLeaderboardData& leaderboard);

  // Kept for this visit, although the new rank counts as seen.
  struct CachedRankMovement {
    State::RankMovement rankMovement;
    std::string hash;  // of the leaderboard
  };

  Ref<ShootoutsLandingPanel> shootoutsLandingPanel;
  Ref<ShootoutsWatch> watch;
  State state;
  std::map<std::string, CachedRankMovement> cachedRankMovement;  // by round and cycle
};
