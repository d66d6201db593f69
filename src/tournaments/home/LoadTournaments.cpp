#include "tournaments/home/LoadTournaments.h"

#include "core/commands/BaseCommand.h"
#include "core/config/MobileConfigVars.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Guid.h"
#include "engine/data/Text.h"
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
#include "state/devices/SwingDeviceManager.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"

namespace LoadTournaments {
using StringTable::GetString;
using namespace TournamentLogic;

static std::int32_t PlayerId() { return PlayerLogic::CurrentPlayer()->csUserId; }

// Those that can be played here, by their type. There are lists for two types.
template <class Tournament>
static Lists<Tournament> ByType(const std::vector<std::shared_ptr<Tournament>>& tournaments) {
  Lists<Tournament> lists{{TournamentType::StrokePlay, {}}, {TournamentType::SkillChallenge, {}}};
  for (const auto& tournament : tournaments) {
    const auto list = lists.find(tournament->type);
    if (list != lists.end() && IsTournamentValidOnMobile(*tournament)) list->second.push_back(tournament);
  }
  return lists;
}

static RoutineOf<bool> Calendar(Ref<BaseCommand> owner, TournamentType type) {
  const auto request = New<GetTournamentCalendarRequest>(type, PlayerId(), 0);  // 0: all
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  if (!co_await Send(owner, request, GetString("webrequest.tournament.calendar"))) co_return false;
  auto& kept = (*tournamentTypeDataMap)[type];
  for (const auto& tournament : request->response->tournamentData) {
    if (IsTournamentValidOnMobile(*tournament)) kept.push_back(tournament);
  }
  ReplaceTournamentDetailsDataMap(kept);
  co_return true;
}

static RoutineOf<bool> ReadyGo(Ref<BaseCommand> owner) {
  const auto request = New<GetActiveReadyGoTournamentsRequest>(PlayerId());
  if (!co_await Send(owner, request, GetString("webrequest.tournament.activereadygo"))) co_return false;
  const auto& tournaments = request->response->readyGoTournamentData;
  *activeReadyGoTournaments = ByType(tournaments);
  for (const auto& tournament : tournaments) (*activeReadyGoDetailsDataMap)[tournament->id] = tournament;
  co_return true;
}

static RoutineOf<bool> Brackets(Ref<BaseCommand> owner) {
  const auto request = New<GetActiveBracketTournamentsRequest>(PlayerId());
  if (!co_await Send(owner, request, GetString("webrequest.tournamentdetails.bracket"))) co_return false;
  *activeBracketTournaments = ByType(request->response->bracketTournamentData);
  co_return true;
}

// ---- What the home recommends
// Keeps the promotions, and answers which tournaments they are about. Other targets are no tournaments.
static std::vector<std::string> KeepPromos(const std::vector<PromoAssetWrapper>& promos) {
  std::vector<std::string> ids;
  for (const PromoAssetWrapper& wrapper : promos) {
    Guid id;
    if (!wrapper.asset || !ReadText(wrapper.asset->target, id) || !id) continue;
    const auto promo = std::make_shared<PromoAsset>(*wrapper.asset);
    promo->target = ToText(id);  // as the records' key
    if (promo->placement && promo->placement->includeDescription) {
      *featuredTournament = promo;
    } else {
      AddRecommendTournament(promo);
    }
    ids.push_back(promo->target);
  }
  return ids;
}

static RoutineOf<bool> Promos(Ref<BaseCommand> owner) {
  const auto request = New<GetPromosRequest>();
  request->prefix = GetPromosRequest::PromoPrefix::Tourney;
  if (!co_await Send(owner, request, GetString("webrequest.tournamentfeatureddetails"))) co_return false;
  for (const std::string& id : KeepPromos(*request->response)) {
    const auto details = New<GetTournamentInfoRequest>(id, PlayerId());
    if (!co_await Send(owner, details, GetString("webrequest.tournamentdetails"))) co_return false;
    if (details->response->tournamentData) KeepTournamentDetails(id, details->response->tournamentData);
  }
  co_return true;
}

// The only lists that may be missing.
static Routine Recommendations(Ref<BaseCommand> owner) {
  const auto request = New<GetSpecificRecommendedTournamentsRequest>(PlayerId());
  const SendOptions quietly{.message = GetString("webrequest.tournamentdetails.bracket"),
                            .showFailureMessage = false,
                            .allowAutoRetry = false};
  if (!co_await Send(owner, request, quietly)) co_return;
  *recommendedBracketTournaments = ByType(request->response->bracketTournamentData);
  *recommendedReadyGoTournaments = ByType(request->response->readygoTournamentData);
  *recommendedLimitedTimeTournaments = ByType(request->response->limitedTimeTournamentData);
}

// ---- The club's
RoutineOf<bool> OfClub(Ref<BaseCommand> owner) {
  const std::string message = GetString("webrequest.gettingclubtournaments");
  const auto request = New<GetActiveCountryClubTournamentsRequest>(PlayerId());
  request->includeFuture = true;
  if (!co_await Send(owner, request, message)) co_return false;
  countryClubTournamentData->clear();
  for (const auto& tournament : request->response->countryClubTournamentData) {
    const auto details = New<GetTournamentDetailsExtRequest>();
    details->tournamentId = tournament->id;
    if (co_await Send(owner, details, message) && details->response->tournament) {
      (*tournamentExtendedDetailsMap)[tournament->id] =
          std::make_shared<TournamentDetails>(*details->response->tournament);
    }
    (*tournamentDetailsDataMap)[tournament->id] = tournament;
    countryClubTournamentData->push_back(tournament);
  }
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
  GenerateTournamentLists();
  if (!co_await Calendar(owner, TournamentType::SkillChallenge)) co_return false;
  if (!co_await ReadyGo(owner)) co_return false;
  if (!co_await Calendar(owner, TournamentType::StrokePlay)) co_return false;
  if (!SwingDeviceManager::IsDeviceMode() && !co_await Promos(owner)) co_return false;
  if (!co_await Brackets(owner)) co_return false;
  co_await Recommendations(owner);
  co_return !PlayerLogic::InCountryClub() || co_await OfClub(owner);
}
}  // namespace LoadTournaments
