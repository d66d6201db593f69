/*
 * Sorts club members by a chosen key, with the name as tie-breaker. The key selects a comparison,
 * which is inverted for descending order and then combined with the one by name.
 */
#include "clubs/CountryClubMemberSort.h"

#include "engine/data/Text.h"
#include "ui/PanelSortHelper.h"

using Member = CountryClubMemberData;
using PanelSortHelper::By;

// Ignores case, so that "bob" comes after "Ann" and before "Cid".
static std::string LowerCaseName(const Member& member) { return ToLower(member.username); }

// The values of CountryClubTitle are the server's and don't follow the ranks.
static std::ptrdiff_t RankOf(const Member& member) {
  using enum CountryClubTitle;
  // The position is the rank: Recruit gives 1 and Owner 5. A title that isn't listed gives 6 and
  // would rank above Owner, so a new title needs its place here. `Member` in this list is the
  // title, not the type alias.
  constexpr CountryClubTitle ranks[] = {None, Recruit, Member, Veteran, Director, Owner};
  return std::ranges::find(ranks, member.countryClubTitle) - ranks;
}

static PanelSortHelper::Comparison<Member> ComparisonOf(CountryClubMemberSortType key) {
  switch (key) {
    case CountryClubMemberSortType::ClubJoined: return By<Member>(&Member::joined);
    case CountryClubMemberSortType::Tier: return By<Member>(&Member::tier);
    case CountryClubMemberSortType::AvgScore: return By<Member>(&Member::avgScore);
    case CountryClubMemberSortType::TotalRankedRounds: return By<Member>(&Member::rankedRounds);
    case CountryClubMemberSortType::BestRound: return By<Member>(&Member::bestRoundScore18Hole);
    case CountryClubMemberSortType::DateLastPlayed: return By<Member>(&Member::lastPlayed);  // never played comes first
    case CountryClubMemberSortType::Level: return By<Member>(&Member::level);
    case CountryClubMemberSortType::Officer: return By<Member>(RankOf);
    case CountryClubMemberSortType::Xp: return By<Member>(&Member::xpContribution);
    default: return By<Member>(LowerCaseName);
  }
}

void SortMembers(std::vector<Member>& members, CountryClubMemberSortType key, bool ascending) {
  const auto chosen = ComparisonOf(key);
  // Only the chosen comparison is inverted. By descending level, Cid with 9 comes before Ann and
  // bob with 5 each, who stay in that order.
  PanelSortHelper::Sort(
      members, PanelSortHelper::CompareMultiple<Member>(
                   {ascending ? chosen : PanelSortHelper::InvertComparison(chosen), By<Member>(LowerCaseName)}));
}
