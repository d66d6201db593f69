/*
 * Looks up, fills and clears the tournament caches that the header declares, and holds rules on
 * tiers, prizes and playability. Lists are grouped by tournament type and searched one after
 * another, while single records are found by id in maps. Most lookups go through the small
 * templates below, which turn the different record types into pointers to their common base.
 * Callers get shared pointers to the cached records themselves, so a change made through one is
 * seen by all holders.
 */
#include "tournaments/TournamentLogic.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/world/CourseConfig.h"
#include "services/ErrorTrackingManager.h"
#include "shop/promotions/PromoAsset.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

namespace TournamentLogic {
namespace {
using AnyTournament = std::shared_ptr<BaseTournamentData>;

// Returns a copy of the value, or an empty one if the key is missing: a null pointer for record
// maps, an empty vector for lists. Unlike operator[], it never adds the key to the cache.
template <class Map>
typename Map::mapped_type FindIn(const Map& map, const typename Map::key_type& key) {
  const auto found = map.find(key);
  return found == map.end() ? typename Map::mapped_type{} : found->second;
}

// Builds a new vector of base pointers, as a vector of derived pointers doesn't convert to one by
// itself. The caller may reorder or trim the vector without touching the cache, but the records in
// it are shared.
template <class Tournament>
std::vector<AnyTournament> ListIn(const Lists<Tournament>& lists, TournamentType type) {
  const auto found = FindIn(lists, type);
  return {found.begin(), found.end()};
}

// Takes the first match in list order. The entries must not be null, because each is dereferenced
// for its id.
template <class Tournaments>
AnyTournament FindById(const Tournaments& tournaments, const std::string& id) {
  const auto found = std::ranges::find_if(tournaments, [&](const auto& tournament) { return tournament->id == id; });
  return found == tournaments.end() ? nullptr : *found;
}

// Goes through the types in the order of their enum values, so that order decides if an id is
// listed under two types.
template <class Tournament>
AnyTournament FindByIdIn(const Lists<Tournament>& lists, const std::string& id) {
  for (const auto& [type, tournaments] : lists) {
    if (const auto found = FindById(tournaments, id)) return found;
  }
  return nullptr;
}
}  // namespace

void GenerateTournamentLists() {
  // The caches have different types, so a generic lambda with a fold expression clears them one by
  // one. Records that are still held elsewhere live on.
  const auto empty = [](auto&... caches) { (caches->clear(), ...); };
  empty(tournamentTypeDataMap, activeReadyGoTournaments, recommendedReadyGoTournaments, activeBracketTournaments,
        recommendedBracketTournaments, recommendedLimitedTimeTournaments, countryClubTournamentData,
        tournamentDetailsDataMap, tournamentLeaderboardDetailsMap, tournamentExtendedDetailsMap,
        activeReadyGoDetailsDataMap, activeBracketDetailsDataMap, tournamentLeaderboardDataMap,
        recommendTournamentList);
}

// Promos count as equal if they have the same target. The first one stays and a later one is
// dropped, even if its other fields differ.
void AddRecommendTournament(const std::shared_ptr<PromoAsset>& promo) {
  auto& promos = *recommendTournamentList;
  const bool isKnown = std::ranges::any_of(promos, [&](const auto& one) { return one->target == promo->target; });
  if (!isKnown) promos.push_back(promo);
}

// Adds or overwrites by id and removes nothing: records of tournaments that aren't in the argument
// stay in the map. If an id occurs twice, the last one wins.
void ReplaceTournamentDetailsDataMap(const std::vector<std::shared_ptr<TournamentDataExpanded>>& tournaments) {
  for (const auto& tournament : tournaments) (*tournamentDetailsDataMap)[tournament->id] = tournament;
}

void UpdateTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record) {
  (*tournamentLeaderboardDetailsMap)[id] = record;
}

// Both maps point to the same record afterwards. GetTournamentDataFromAll finds it through the
// first map, GetTournamentDetails through the second.
void KeepTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record) {
  (*tournamentDetailsDataMap)[id] = record;
  UpdateTournamentDetails(id, record);
}

// The id is taken by value, because a reference could dangle while the coroutine is suspended.
RoutineOf<bool> SetDeepLinkTournamentData(Ref<BaseCommand> owner, std::string id) {
  if (id.empty()) co_return false;
  const auto request = New<GetTournamentInfoRequest>(id, PlayerLogic::CurrentPlayer()->csUserId);
  const std::string message = StringTable::GetExpandedString("webrequest.tournamentdetails");
  const auto runner = co_await Call(ExecuteRequestCommand::Create(owner, request, message));
  // Indexed by the number of the result, so the texts must keep the order of
  // ExecuteRequestCommand::Result.
  static constexpr const char* results[] = {"Success", "Failed", "Canceled"};
  DebugUtils::LogWarning("SetDeepLinkTournamentData " + id + " result " + results[int(runner->result)]);
  // A failed or cancelled request leaves the former deep link tournament in place.
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  *deepLinkTournament = request->response->tournamentData;
  co_return true;
}

std::shared_ptr<TournamentData> GetTournamentDetails(const std::string& id) {
  return FindIn(*tournamentLeaderboardDetailsMap, id);
}

std::shared_ptr<ReadyGoTournamentData> FindReadyGoDetails(const std::string& id) {
  return FindIn(*activeReadyGoDetailsDataMap, id);
}

std::shared_ptr<TournamentDetails> GetCountryClubExtendedTournamentData(const std::string& id) {
  return FindIn(*tournamentExtendedDetailsMap, id);
}

// The pointer doesn't own anything. It is valid only while the record lives, so don't keep it
// across an update or a clearing of the cache.
const TournamentValidationData* GetTournamentValidationData(const std::string& id) {
  const auto record = GetTournamentDetails(id);
  return record && record->tournamentValidationData ? &*record->tournamentValidationData : nullptr;
}

// The fallback depends on the whole map, not on the requested type. If ready-go tournaments exist
// for one type only, asking for another type gives an empty vector, not the calendar's list.
std::vector<AnyTournament> GetTournamentDataArray(EventCalendarType eventType, TournamentType type) {
  if (eventType == EventCalendarType::ReadyGo && !activeReadyGoTournaments->empty())
    return ListIn(*activeReadyGoTournaments, type);
  if (eventType == EventCalendarType::Bracket && !activeBracketTournaments->empty())
    return ListIn(*activeBracketTournaments, type);
  return ListIn(*tournamentTypeDataMap, type);
}

// There is no fallback to another calendar here, unlike in GetTournamentDataArray.
std::vector<AnyTournament> GetRecommendedTournamentDataArray(EventCalendarType eventType, TournamentType type) {
  switch (eventType) {
    case EventCalendarType::EventCalendar: return ListIn(*recommendedLimitedTimeTournaments, type);
    case EventCalendarType::ReadyGo: return ListIn(*recommendedReadyGoTournaments, type);
    case EventCalendarType::Bracket: return ListIn(*recommendedBracketTournaments, type);
    default: return {};
  }
}

AnyTournament GetTournamentData(const std::string& id, TournamentType type, EventCalendarType eventType) {
  const auto tournaments = GetTournamentDataArray(eventType, type);
  // An id that isn't in the list gives null, not the first tournament.
  if (!id.empty()) return FindById(tournaments, id);
  return tournaments.empty() ? nullptr : tournaments.front();
}

std::shared_ptr<CountryClubTournamentData> GetCountryClubTournamentData(const std::string& id) {
  const auto& tournaments = *countryClubTournamentData;
  if (tournaments.empty()) return nullptr;
  // The cast is valid because this list holds nothing but country club tournaments; FindById
  // merely returned the base type.
  return std::static_pointer_cast<CountryClubTournamentData>(
      FindById(tournaments, id.empty() ? tournaments.front()->id : id));
}

// The order of the steps decides which record is returned when several caches hold the id:
// recommended lists come before active ones, and the records of single tournaments come last.
AnyTournament GetTournamentDataFromAll(const std::string& id) {
  AnyTournament found = FindByIdIn(*recommendedReadyGoTournaments, id);
  if (!found) found = FindByIdIn(*recommendedBracketTournaments, id);
  if (!found) found = FindByIdIn(*recommendedLimitedTimeTournaments, id);
  if (!found) found = FindByIdIn(*activeReadyGoTournaments, id);
  if (!found) found = FindByIdIn(*activeBracketTournaments, id);
  if (!found) found = FindByIdIn(*tournamentTypeDataMap, id);
  if (!found) found = FindById(*countryClubTournamentData, id);
  if (!found) found = FindIn(*tournamentDetailsDataMap, id);
  if (!found && *deepLinkTournament && (*deepLinkTournament)->id == id) found = *deepLinkTournament;
  if (!found) {
    // This only selects the text of the breadcrumb. The result is null in both cases.
    const bool isFeatured = *featuredTournament && (*featuredTournament)->id == id;
    ErrorTrackingManager::LeaveBreadcrumb(
        (isFeatured ? "Invalid tournament is from featuredTournament " : "Failed to obtain valid tournament ") + id);
  }
  return found;
}

// The event calendar must be asked first. GetTournamentData falls back to the calendar's list when
// there are no active brackets, so with brackets first, a calendar tournament would be reported as
// a bracket. In this order the fallback only searches a list that has already failed to match.
EventCalendarType CalendarType(const BaseTournamentData& tournament) {
  for (const auto type : {EventCalendarType::EventCalendar, EventCalendarType::Bracket, EventCalendarType::ReadyGo}) {
    if (GetTournamentData(tournament.id, tournament.type, type)) return type;
  }
  return EventCalendarType::Invalid;
}

bool IsRoundValidOnMobile(const Round& round) {
  return round.course && CourseConfig::Instance().IsTabletCourse(round.course->code) && !round.useRealisticTerrain;
}

// True for an empty list of rounds.
bool AreRoundsValidOnMobile(const std::vector<Round>& rounds) {
  return std::ranges::all_of(rounds, IsRoundValidOnMobile);
}

bool IsTournamentValidOnMobile(const TournamentDataExpanded& tournament) {
  return AreRoundsValidOnMobile(tournament.rounds);
}

bool IsTournamentValidOnMobile(const ReadyGoTournamentData& tournament) {
  return tournament.course && CourseConfig::Instance().IsTabletCourse(tournament.course->code);
}

bool IsTournamentValidOnMobile(const BracketTournamentData& tournament) {
  return AreRoundsValidOnMobile(tournament.rounds);
}

// One reason is enough. If UnBindedPlayer() is true, verification is needed for every tournament,
// whatever its prizes.
bool NeedsAgeVerification(const TournamentDataExpanded& tournament) {
  return PlayerLogic::UnBindedPlayer() || tournament.hasRealWorldPrize || tournament.isCashPrize ||
         tournament.isGiftPrize || tournament.minAge;
}

bool IsPagedLeaderboardAvailable(const TournamentData& tournament) { return tournament.leaderBoardVersion > 1; }
// A session without a version counts as version 1, which isn't paged.
bool IsPagedLeaderboardAvailable(const GameSession& game) { return game.tournamentLeaderboardVersion.value_or(1) > 1; }

// Keeps the order of the prizes and any duplicates. GetPlayerLeaderboardTier relies on the order
// for its fallback.
std::vector<Tier> GetTournamentTiers(const TournamentData& tournament) {
  std::vector<Tier> tiers;
  for (const PrizeWrapper& prizes : tournament.prizes) tiers.push_back(prizes.tier);
  return tiers;
}

Tier GetPlayerLeaderboardTier(const Player& player, const TournamentData& tournament) {
  const auto tiers = GetTournamentTiers(tournament);
  // The test for an empty list comes first, so front() is reached only if there is a tier.
  return tiers.empty() || std::ranges::count(tiers, player.tier) > 0 ? player.tier : tiers.front();
}

std::optional<Tier> TierOfRanking(const TournamentData& tournament, Tier playerTier) {
  std::optional<Tier> highest;
  for (const std::string& code : tournament.tierCodes) {
    const Tier tier = EnumConverter::StringItemToTier(code);
    if (tier == playerTier) return tier;
    // The first code is compared with itself, so no lowest tier has to be assumed. With tiers of
    // enum values 2 and 4, a player of tier 3 gets 4, while a player of tier 2 returns early with
    // 2.
    highest = std::max(highest.value_or(tier), tier);
  }
  return highest;
}

std::string SetDate(const std::optional<DateTime>& date) {
  // Converted before formatting, as the local day can differ: 02:00 UTC on 5 July is still 4 July
  // in New York.
  return date ? DateTimeHelper::ShortMonthAndDay(date->ToLocal()) : "";
}

const MobileConfig::FeaturedTournamentGroup* TryGetFeatureTournamentGroup() {
  const auto& group = MobileConfigRepository::Vars().featuredTournamentGroup;
  const DateTime now = DateTime::UtcNow();
  // Both ends belong to the period. The pointer leads into the configuration, so the caller
  // doesn't own it.
  return group && group->startTime <= now && now <= group->endTime ? &*group : nullptr;
}

}  // namespace TournamentLogic
