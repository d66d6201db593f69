#pragma once
#include "engine/ui/controls/Button.h"
#include "tournaments/boards/TournamentBoard.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/DropdownSelector.h"

// The ranking of a tournament, with a choice of tiers if several have prizes.
class LeaderboardEventCalendarPanel final : public BasePanel {
 public:
  // If `tiers` is empty, `tier` is only shown as a text.
  void Init(const std::string& tournamentName, const std::vector<Tier>& tiers, Tier tier);
  Tier SelectedTier() const;
  void MakeWayForClubBar() { clubBarSpace->SetActive(true); }
  Ref<ClickListener> CreateClickListener() const;  // the board, the choice of a tier, and the way out

  Part<TournamentBoard> board{this, "board"};
  Part<DropdownSelector> sortMenu{this, "sortMenu"};

 private:
  std::vector<Tier> tiers;
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<Button> exitButton{this, "exitButton", Optional};
  Part<GameObject> clubBarSpace{this, "clubBarSpace", Optional};
};
Ref<LeaderboardEventCalendarPanel> CreateLeaderboardEventCalendarPanel();
Ref<LeaderboardEventCalendarPanel> CreateLeaderboardEndOfGamePanel();  // a separate window with a close button

// The ranking of a ready-go tournament.
class LeaderboardReadyGoPanel final : public BasePanel {
 public:
  void Init(const std::string& tournamentName, Tier tier);
  Ref<ClickListener> CreateClickListener() const;

  Part<TournamentBoard> board{this, "board"};

 private:
  Part<Label> leaderboardTitleLabel{this, "leaderboardTitleLabel"};
  Part<Label> leaderboardTitleNumberLabel{this, "leaderboardTitleNumberLabel"};
};
Ref<LeaderboardReadyGoPanel> CreateLeaderboardReadyGoPanel();

// The ranking that a tournament's card leads to.
class Tournaments2021LeaderboardPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;

  Part<TournamentBoard> board{this, "board"};
};
Ref<Tournaments2021LeaderboardPanel> CreateTournaments2021LeaderboardPanel();
