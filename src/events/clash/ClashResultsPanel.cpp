/*
 * Fills a list of battles, the details of one battle, and the rows in both. The list gives each
 * row's button the battle's id as its name, and `GetBattleInfo` turns such an id back into the
 * battle that the details need. The details reuse the list's row as a scorecard, with its button
 * disabled. Awards arrive as one flat vector and are sorted out by club name, by player name or by
 * an empty player.
 */
#include "events/clash/ClashResultsPanel.h"

#include <ranges>

#include "clubs/ClashAwards.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "ui/ClickListener.h"

PANEL(CreateClashResultsPanel, ClashResultsPanel, "Clash/ClashResultsPanel", BaseWidth)
PANEL(CreateClashResultsDetailsPanel, ClashResultsDetailsPanel, "Clash/ClashResultsDetailsPanel", BaseWidth)

// ---- A battle

void ClashResultsEntry::Init(const BattleResult& battle, const std::vector<BattleAward>& awards) {
  button->gameObject->name = battle.battleId;  // identifies the battle in clicks
  // Equal scores make both comparisons below false, so on a tie neither half leads. With 1200
  // against 900, `left > right` is true and only the left half does.
  const int left = battle.challengee.displayScore, right = battle.challenger.displayScore;
  ApplyClub({leftClubNameLabel, leftPointsLabel, leftAwardParent, leftLeadingLabel, leftLeadingParent, leftLostLabel,
             leftGridAward, leftBackground, leftClubIcon},
            battle.challengee, battle.isCurrentBattle, left > right, awards);
  ApplyClub({rightClubNameLabel, rightPointsLabel, rightAwardParent, rightLeadingLabel, rightLeadingParent,
             rightLostLabel, rightGridAward, rightBackground, rightClubIcon},
            battle.challenger, battle.isCurrentBattle, right > left, awards);
}
void ClashResultsEntry::ApplyClub(const ScoreCardEntry& half, const BattleResultClub& club, bool isCurrent, bool leads,
                                  const std::vector<BattleAward>& awards) {
  half.ClubNameLabel->SetText(club.clubName);
  half.PointsLabel->SetText(ToText(club.displayScore, "N0"));
  half.AwardParent->gameObject->SetActive(club.bonus > 0);
  half.AwardParent->SetText(StringTable::GetFormattedString("Clash.Bonus", ToText(club.bonus, "N0")));
  half.LeadingParent->SetActive(leads);
  half.LeadingLabel->SetText(StringTable::GetString(isCurrent ? "Leading" : "Won"));
  // A running battle has no loser yet. Once it is over, the half that doesn't lead gets this
  // label, so 900 against 1200 shows it on the side with 900.
  half.LostLabel->SetActive(!leads && !isCurrent);
  half.background->SetActive(leads && !isCurrent);
  if (leads && !isCurrent) {
    ClashAwardIcon::AddTo(half.gridAward, "winner", 0);
    if (club.participationBonus > 0) ClashAwardIcon::AddTo(half.gridAward, "participation", club.participationBonus);
  }
  for (const BattleAward& award : awards) {
    // `awards` covers both clubs, and the match is by exact name. Awards of single players count
    // too, since `player` isn't checked here.
    if (award.countryClub == club.clubName) ClashAwardIcon::AddTo(half.gridAward, award.award, int(award.points));
  }
  ImageLoader::Load(this, club.clubLogo, half.ClubIcon, ImageLoader::SetActive);
}

// ---- The list

void ClashResultsPanel::Init(const std::vector<BattleResult>& battles,
                             const BattleResultsCommand::BattleData& battleData) {
  // Going backwards puts the last battle of the vector at the top.
  for (const BattleResult& battle : battles | std::views::reverse) {
    const auto details = battleData.find(battle.battleId);
    // A battle without details gets neither a row nor an entry in `battleDictionary`, so it can't
    // be clicked or looked up.
    if (details == battleData.end()) continue;
    rows.push_back(Instantiate(entryPrefab, grid->gameObject));
    rows.back()->Init(battle, details->second.awards);
    battleDictionary[battle.battleId] = battle;
  }
  noBattles->SetActive(battles.empty());
  StartRoutine(RepositionScrollViewAndShowTopOfView(Ref<Table>(grid), Ref<ScrollView>(scrollView), true));
}
void ClashResultsPanel::ClashOver() {
  clashOverLabel->SetActive(true);
  activeEventLabel->SetActive(false);
}
// Reads `rows`, so it has to follow `Init`; before that the listener has nothing attached.
Ref<ClickListener> ClashResultsPanel::CreateClickListener() const {
  auto clicks = New<ClickListener>();
  for (const auto& row : rows) clicks->Attach(row->button->gameObject);
  return clicks;
}
// An unknown id is logged and gives an empty optional, which the caller must check before use.
std::optional<BattleResult> ClashResultsPanel::GetBattleInfo(const std::string& battleId) const {
  const auto battle = battleDictionary.find(battleId);
  if (battle != battleDictionary.end()) return battle->second;
  DebugUtils::LogWarning("Unable to find battle for battleId:" + battleId);
  return {};
}

// ---- The details of a battle

void ClashResultsDetailsPanel::Init(const GetCCBattleResultsResponse& results, const BattleResult& battle) {
  const auto scorecard = Instantiate<ClashResultsEntry>("Clash/ResultsEntry", resultLocation);
  scorecard->Init(battle, results.awards);
  ClickListener::DisableGameObject(scorecard->button->gameObject);  // The details are already open.
  const bool isEmpty = results.members.empty() && results.awards.empty();
  nobodyYet->SetActive(isEmpty);
  heading->gameObject->SetActive(!isEmpty);
  for (const BattleMember& member : results.members) {
    Instantiate(entryPrefab, grid->gameObject)
        ->Init(member, CCLogic::FindAwardsForPlayer(member.playerName, results.awards));
  }
  // The divider has to enter the grid after the members and before the club awards, because the
  // heading changes its title when this object scrolls up to it.
  if (!results.awards.empty()) heading->Follow(Instantiate(clubDividerPrefab, grid->gameObject));
  for (const BattleAward& award : results.awards) {
    // An award with a player belongs in that member's row above, so only those of whole clubs get
    // a row here.
    if (award.player.empty()) Instantiate(awardEntryPrefab, grid->gameObject)->Init(award);
  }
  StartRoutine(RepositionScrollViewAndShowTopOfView(Ref<Table>(grid), Ref<ScrollView>(scrollView), true));
}
Ref<ClickListener> ClashResultsDetailsPanel::CreateClickListener() const { return ListenTo(closeButton); }

void ClashResultsDetailsEntry::Init(const BattleMember& member, const std::vector<BattleAward>& awards) {
  ClubNameLabel->SetText(member.clubName);
  PlayerNameLabel->SetText(member.playerName);
  PointsLabel->SetText(ToText(member.score, "N0"));
  RankLabel->SetText(ToText(member.rank));
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(member.country + ".png"), FlagIcon);
  awardIconLabel->gameObject->SetActive(awards.size() == 1);  // there is room for one
  if (awards.size() == 1) awardIconLabel->SetText(awards.front().award);
  // Icons have no such limit: two awards hide the label above but still add two icons.
  for (const BattleAward& award : awards) ClashAwardIcon::AddTo(AwardGrid, award.award, int(award.points));
}
void ClashResultsAwardDetailsEntry::Init(const BattleAward& award) {
  ClubNameLabel->SetText(award.countryClub);
  PointsLabel->SetText(ToText(int(award.points), "N0"));
  AwardNameLabel->SetText(CCLogic::GetAwardName(award.award));
  ClashAwardIcon::AddTo(awardGrid, award.award, 0);
}
