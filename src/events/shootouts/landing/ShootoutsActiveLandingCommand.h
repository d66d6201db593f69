#pragma once
#include "core/events/DeepLink.h"
#include "events/shootouts/flow/ShootoutsPanelCommand.h"
#include "events/shootouts/flow/ShootoutsWatch.h"
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "events/shootouts/views/ShootoutsButton.h"

class BasePanel;
class ShootoutsLandingPanel;

// The shootout that the player is in, or may join: the way into it, its screen, and whatever opens from there.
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
  RoutineOf<bool> UpdateComponents();  // These two answer whether it went well; if not, `result` says why.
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

  // It stays for this visit, though the place has been seen.
  struct CachedRankMovement {
    State::RankMovement rankMovement;
    std::string hash;  // of the leaderboard
  };

  Ref<ShootoutsLandingPanel> shootoutsLandingPanel;
  Ref<ShootoutsWatch> watch;
  State state;
  std::map<std::string, CachedRankMovement> cachedRankMovement;  // by round and cycle
};
