#include "clubs/old/CC_InfoLeaderboardsPanel.h"

#include "data/images/ImageLoader.h"
#include "ui/PanelSortHelper.h"

void CC_LeaderboardEntry::Init(int index, const ClubLeaderboardEntry& board) {
  rank->SetText(ToText(index));
  clubName->SetText(board.name);
  level->SetText(ToText(board.level));
  members->SetText(ToText(board.memberCount));
  clubXP->SetText(ToText(board.xp, "N0"));
  if (!board.imageUrl.empty()) ImageLoader::Load(this, board.imageUrl, clubImage, ImageLoader::SetActive);
}

void CC_InfoLeaderboardsPanel::SortClubs(std::vector<ClubLeaderboardEntry>& clubs, ColumnType column, bool ascending) {
  using Club = ClubLeaderboardEntry;
  using namespace PanelSortHelper;
  const Comparison<Club> byName = By<Club>(&Club::name);
  const Comparison<Club> byColumn = column == ColumnType::Level     ? By<Club>(&Club::level)
                                    : column == ColumnType::Members ? By<Club>(&Club::memberCount)
                                    : column == ColumnType::ClubXP  ? By<Club>(&Club::xp)
                                                                    : byName;
  const auto comparison = CompareMultiple<Club>({byColumn, byName});
  Sort(clubs, ascending ? comparison : InvertComparison(comparison));
}

void CC_InfoLeaderboardsPanel::Created() {
  OrderedSearchPanel::Created();
  leaderboardGrid->Init(
      [this](GameObject* object, int index) {
        auto* row = PartOf<CC_LeaderboardEntry>(object);
        row->Init(index + 1, leaderboardData[index]);
        row->button->gameObject->name = leaderboardData[index].name;
        const std::int32_t csClubId = leaderboardData[index].csClubId;
        row->button->onClick.Add(this, [this, csClubId](GameObject*) { OnCountryClubSelection.Raise(csClubId); });
      },
      nullptr);
  SetDefault();
}

void CC_InfoLeaderboardsPanel::UpdateLeaderboards(std::vector<ClubLeaderboardEntry> data) {
  leaderboardData = std::move(data);
  std::erase_if(leaderboardData, [](const auto& club) { return club.name.empty(); });
  ShowRows();
}
void CC_InfoLeaderboardsPanel::SortBy(int sortId, bool ascending) {
  SortClubs(leaderboardData, ColumnType(sortId), ascending);
  ShowRows();
}
void CC_InfoLeaderboardsPanel::ShowRows() {
  leaderboardGrid->DestroyAllGrids();
  leaderboardGrid->Show(int(leaderboardData.size()));
}
