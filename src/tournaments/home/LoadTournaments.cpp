/*
 * Sends the tournament requests and stores their answers in the shared lists and maps of
 * `TournamentLogic`. `All` sends its list requests together, waits a little longer for the
 * optional recommendations, and begins to store once the required lists have arrived. Promotions
 * and club tournaments then need a second round of requests for their details. `OfClub` refreshes
 * the club part alone, and `OfGroup` returns its result to the caller without storing it.
 */
#include "tournaments/home/LoadTournaments.h"

#include <limits>

#include "core/commands/BaseCommand.h"
#include "core/strings/StringTable.h"
#include "engine/data/Guid.h"
#include "engine/data/Text.h"
#include "engine/object/Clock.h"
#include "net/api/catalogue/GetPromosRequest.h"
#include "net/api/tournaments/GetActiveBracketTournamentsRequest.h"
#include "net/api/tournaments/GetActiveCountryClubTournamentsRequest.h"
#include "net/api/tournaments/GetActiveReadyGoTournamentsRequest.h"
#include "net/api/tournaments/GetSpecificRecommendedTournamentsRequest.h"
#include "net/api/tournaments/GetTournamentCalendarRequest.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/api/tournaments/GetTournamentListRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"

namespace LoadTournaments {
using StringTable::GetString;
using namespace TournamentLogic;

static std::int32_t PlayerId() { return PlayerLogic::CurrentPlayer()->csUserId; }

// Groups the tournaments that this client can play by type. Only two types have lists.
template <class Tournament>
static Lists<Tournament> ByType(const std::vector<std::shared_ptr<Tournament>>& tournaments) {
  // Both keys exist from the start, so a type without tournaments still has an empty list. A
  // tournament of another type finds no list below and is dropped.
  Lists<Tournament> lists{{TournamentType::StrokePlay, {}}, {TournamentType::SkillChallenge, {}}};
  for (const auto& tournament : tournaments) {
    const auto list = lists.find(tournament->type);
    if (list != lists.end() && IsTournamentValidOnMobile(*tournament)) list->second.push_back(tournament);
  }
  return lists;
}

static Ref<GetTournamentCalendarRequest> CalendarRequest(TournamentType type) {
  auto request = New<GetTournamentCalendarRequest>(type, PlayerId(), 0);  // 0: all
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  return request;
}
// Appends to what the map holds for this type instead of replacing it, so call it once per type
// after GenerateTournamentLists, as `All` does.
static void KeepCalendar(TournamentType type, const GetTournamentCalendarRequest& calendar) {
  auto& kept = (*tournamentTypeDataMap)[type];
  for (const auto& tournament : calendar.response->tournamentData) {
    if (IsTournamentValidOnMobile(*tournament)) kept.push_back(tournament);
  }
  ReplaceTournamentDetailsDataMap(kept);
}

static void KeepReadyGo(const GetActiveReadyGoTournamentsRequest& request) {
  const auto& tournaments = request.response->readyGoTournamentData;
  *activeReadyGoTournaments = ByType(tournaments);
  // Unlike the lists above, this map takes tournaments of every type, including those that fail
  // the mobile check, so they can still be found by id.
  for (const auto& tournament : tournaments) (*activeReadyGoDetailsDataMap)[tournament->id] = tournament;
}

// ---- Recommendations
// Stores the promotions and returns the ids of their tournaments. Promotions with other targets are ignored.
static std::vector<std::string> KeepPromos(const std::vector<PromoAssetWrapper>& promos) {
  std::vector<std::string> ids;
  for (const PromoAssetWrapper& wrapper : promos) {
    Guid id;
    // Skips a promotion without an asset, one whose target can't be read as an id, and one whose
    // id is empty.
    if (!wrapper.asset || !ReadText(wrapper.asset->target, id) || !id) continue;
    // A copy, because its target is rewritten and the response should stay as it came.
    const auto promo = std::make_shared<PromoAsset>(*wrapper.asset);
    promo->target = ToText(id);  // same format as the keys of the records
    // There is one featured place, so the last promotion with this flag wins. Those without it are
    // added to the recommendations.
    if (promo->placement && promo->placement->includeDescription) {
      *featuredTournament = promo;
    } else {
      AddRecommendTournament(promo);
    }
    ids.push_back(promo->target);
  }
  return ids;
}

// Stores the promotions first, then asks for the details of each. A failure here returns false
// although the promotions are already stored.
static RoutineOf<bool> LoadDetailsOfPromos(Ref<BaseCommand> owner, Ref<GetPromosRequest> promos) {
  std::vector<std::pair<std::string, Ref<GetTournamentInfoRequest>>> details;
  std::vector<Ref<Request>> requests;
  for (const std::string& id : KeepPromos(*promos->response)) {
    // Both vectors share the request: `requests` is what gets sent, while `details` keeps the id
    // and the concrete type for reading the response afterwards.
    requests.emplace_back(details.emplace_back(id, New<GetTournamentInfoRequest>(id, PlayerId())).second);
  }
  if (!co_await SendTogether(owner, std::move(requests), GetString("webrequest.tournamentdetails"))) co_return false;
  for (const auto& [id, request] : details) {
    // A promotion may come back without data. It gets no details here, and the home page leaves
    // out promotions whose details it can't find.
    if (request->response->tournamentData) KeepTournamentDetails(id, request->response->tournamentData);
  }
  co_return true;
}

static void KeepRecommendations(const GetSpecificRecommendedTournamentsRequest& request) {
  *recommendedBracketTournaments = ByType(request.response->bracketTournamentData);
  *recommendedReadyGoTournaments = ByType(request.response->readygoTournamentData);
  *recommendedLimitedTimeTournaments = ByType(request.response->limitedTimeTournamentData);
}

// ---- Club tournaments
static Ref<GetActiveCountryClubTournamentsRequest> ClubRequest() {
  auto request = New<GetActiveCountryClubTournamentsRequest>(PlayerId());
  request->includeFuture = true;
  return request;
}
// Tournaments are listed even if their details can't be loaded.
static Routine KeepThoseOfClub(Ref<BaseCommand> owner, Ref<GetActiveCountryClubTournamentsRequest> club) {
  // Refers into the response, which stays alive across the wait because this coroutine holds
  // `club` by value.
  const auto& tournaments = club->response->countryClubTournamentData;
  std::vector<Ref<GetTournamentDetailsExtRequest>> details;
  for (const auto& tournament : tournaments) {
    details.push_back(New<GetTournamentDetailsExtRequest>());
    details.back()->tournamentId = tournament->id;
  }
  // The result is ignored on purpose; the loop below checks the state of each request instead.
  co_await SendTogether(owner, {details.begin(), details.end()}, GetString("webrequest.gettingclubtournaments"));
  // Cleared after the wait, so the previous list stays readable while the details are loading.
  countryClubTournamentData->clear();
  for (std::size_t i = 0; i < tournaments.size(); ++i) {
    // The requests were added in the order of the tournaments, so the same index belongs to both.
    const auto& request = details[i];
    if (request->state == Request::State::Ok && request->response->tournament) {
      (*tournamentExtendedDetailsMap)[tournaments[i]->id] =
          std::make_shared<TournamentDetails>(*request->response->tournament);
    }
    (*tournamentDetailsDataMap)[tournaments[i]->id] = tournaments[i];
    tournamentLeaderboardDataMap->erase(tournaments[i]->id);  // the ranking may be older than the player's last round
    countryClubTournamentData->push_back(tournaments[i]);
  }
}
// Fails only if the list itself can't be loaded; missing details don't count.
RoutineOf<bool> OfClub(Ref<BaseCommand> owner) {
  const auto request = ClubRequest();
  if (!co_await Send(owner, request, GetString("webrequest.gettingclubtournaments"))) co_return false;
  co_await KeepThoseOfClub(owner, request);
  co_return true;
}

RoutineOf<std::shared_ptr<TournamentLists>> OfGroup(Ref<BaseCommand> owner, std::string groupName) {
  const auto request = New<GetTournamentListRequest>();
  request->filterType = GetTournamentListRequest::FilterType::TournamentGroup;
  request->groupBy = GetTournamentListRequest::TournamentType;
  request->filterValue = groupName;
  if (!co_await Send(owner, request, GetString("webrequest.tournamentgroup." + ToLower(groupName)))) co_return nullptr;
  co_return std::make_shared<TournamentLists>(request->response->tournaments);
}

RoutineOf<bool> All(Ref<BaseCommand> owner) {
  // Read once, so that the later steps match the requests sent here even if the mode or the
  // membership changes during a wait.
  const bool hasPromos = !SwingDeviceManager::IsDeviceMode(), hasClub = PlayerLogic::InCountryClub();
  const auto challenges = CalendarRequest(TournamentType::SkillChallenge),
             strokePlay = CalendarRequest(TournamentType::StrokePlay);
  const auto readyGo = New<GetActiveReadyGoTournamentsRequest>(PlayerId());
  const auto brackets = New<GetActiveBracketTournamentsRequest>(PlayerId());
  const auto recommended = New<GetSpecificRecommendedTournamentsRequest>(PlayerId());
  const auto promos = New<GetPromosRequest>();
  promos->prefix = GetPromosRequest::PromoPrefix::Tourney;
  const auto club = ClubRequest();

  std::vector<Ref<Request>> lists{challenges, strokePlay, readyGo, brackets};
  if (hasPromos) lists.emplace_back(promos);
  if (hasClub) lists.emplace_back(club);
  // Recommendations are optional, so the wait for them alone is limited.
  double lastMoment = std::numeric_limits<double>::infinity();
  SendOptions unlessTooLate = inSilence;
  // The check refers to `lastMoment`, which is infinite for now, so the recommendations aren't
  // called off while the required lists are loading.
  unlessTooLate.isCalledOff = [&lastMoment] { return Clock::Time() >= lastMoment; };
  Send recommending(owner, recommended, unlessTooLate);
  const bool areLoaded = co_await SendTogether(owner, std::move(lists), GetString("webrequest.tournament.calendar"));
  constexpr double patience = 2;
  // If the lists arrive at 10 s, the recommendations have until 12 s. If the lists fail at 10 s,
  // the limit is 10 s and the request is called off at once.
  lastMoment = Clock::Time() + (areLoaded ? patience : 0);
  // Awaited even after a failure, because the check above uses a local variable of this coroutine.
  const bool areRecommended = co_await recommending;
  // Nothing has been stored up to here, so a failed load leaves the earlier lists untouched.
  if (!areLoaded) co_return false;

  GenerateTournamentLists();
  KeepCalendar(TournamentType::SkillChallenge, *challenges);
  KeepReadyGo(*readyGo);
  KeepCalendar(TournamentType::StrokePlay, *strokePlay);
  // Without these details the whole load counts as failed, although the calendars are stored by
  // now.
  if (hasPromos && !co_await LoadDetailsOfPromos(owner, promos)) co_return false;
  *activeBracketTournaments = ByType(brackets->response->bracketTournamentData);
  if (areRecommended) KeepRecommendations(*recommended);
  // Comes last, so a club tournament replaces an earlier entry with the same id in
  // `tournamentDetailsDataMap`.
  if (hasClub) co_await KeepThoseOfClub(owner, club);
  co_return true;
}
}  // namespace LoadTournaments
