#pragma once
#include "clubs/lists/OrderedSearchPanel.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "net/api/clubs/GetCountryClubLeaderboardRequest.h"
#include "ui/widgets/ScrollGridView.h"

class CC_LeaderboardEntry final : public TemplateParts {
 public:
  void Init(int index, const ClubLeaderboardEntry& board);
  Part<Button> button{this, "clubButton"};

 private:
  Part<Label> rank{this, "rank"};
  Part<Label> clubName{this, "boardClubName"};
  Part<Label> level{this, "boardLevel"};
  Part<Label> members{this, "boardMembers"};
  Part<Label> clubXP{this, "boardXP"};
  Part<TextureWidget> clubImage{this, "boardImage"};
};

// The week's leaderboard of all clubs, sortable by column.
class CC_InfoLeaderboardsPanel final : public OrderedSearchPanel {
 public:
  enum class ColumnType { Clubname, Level, Members, ClubXP };
  static void SortClubs(std::vector<ClubLeaderboardEntry>& clubs, ColumnType column, bool ascending);

  void UpdateLeaderboards(std::vector<ClubLeaderboardEntry> data);  // in the order of the reply
  void SetDefault() override { SelectColumn(0); }
  Event<void(std::int32_t csClubId)> OnCountryClubSelection;

 private:
  void Created() override;
  void SortBy(int sortId, bool ascending) override;
  void ShowRows();

  Part<ScrollGridView> leaderboardGrid{this, "leaderboardGrid"};
  std::vector<ClubLeaderboardEntry> leaderboardData;
};
