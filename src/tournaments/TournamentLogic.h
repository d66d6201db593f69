#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/terms/EventCalendarType.h"
#include "core/terms/Tier.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/DateTime.h"
#include "engine/object/Routine.h"
#include "state/player/PlayerWide.h"
#include "tournaments/TournamentLeaderboardData.h"

class BaseCommand;
struct BaseTournamentData;
struct BracketTournamentData;
struct CountryClubTournamentData;
struct GameSession;
struct Player;
struct PromoAsset;
struct ReadyGoTournamentData;
struct Round;
struct TournamentData;
struct TournamentDataExpanded;
struct TournamentDetails;
struct TournamentValidationData;
namespace MobileConfig {
struct FeaturedTournamentGroup;
}

// The client's tournament data, and rules shared by the tournament screens. The tournament home screen reloads the
// lists each time it opens, and they keep the server's order. Lookups return null if nothing is found.
namespace TournamentLogic {
template <class Tournament>
using Lists = std::map<TournamentType, std::vector<std::shared_ptr<Tournament>>>;
template <class Record>
using Records = std::map<std::string, std::shared_ptr<Record>>;  // by id

// Lists of the tournaments that this client can play
inline PlayerWide<Lists<TournamentDataExpanded>> tournamentTypeDataMap;  // of the event calendar
inline PlayerWide<Lists<ReadyGoTournamentData>> activeReadyGoTournaments, recommendedReadyGoTournaments;
inline PlayerWide<Lists<BracketTournamentData>> activeBracketTournaments, recommendedBracketTournaments;
inline PlayerWide<Lists<TournamentDataExpanded>> recommendedLimitedTimeTournaments;
inline PlayerWide<std::vector<std::shared_ptr<CountryClubTournamentData>>> countryClubTournamentData;

// Records of single tournaments
inline PlayerWide<Records<TournamentDataExpanded>> tournamentDetailsDataMap;  // of every tournament loaded so far
inline PlayerWide<Records<TournamentData>> tournamentLeaderboardDetailsMap;   // the full records
inline PlayerWide<Records<TournamentDetails>> tournamentExtendedDetailsMap;   // of the club's tournaments
inline PlayerWide<Records<ReadyGoTournamentData>> activeReadyGoDetailsDataMap;
inline PlayerWide<Records<BracketTournamentData>> activeBracketDetailsDataMap;
inline PlayerWide<std::map<std::string, std::vector<TournamentLeaderboardData>>> tournamentLeaderboardDataMap;

inline PlayerWide<std::vector<std::shared_ptr<PromoAsset>>> recommendTournamentList;

// These two aren't cleared with the lists.
inline PlayerWide<std::shared_ptr<PromoAsset>> featuredTournament;
inline PlayerWide<std::shared_ptr<BaseTournamentData>> deepLinkTournament;  // target of a card or a message

void GenerateTournamentLists();  // clears all lists
void AddRecommendTournament(const std::shared_ptr<PromoAsset>& promo);
void ReplaceTournamentDetailsDataMap(const std::vector<std::shared_ptr<TournamentDataExpanded>>& tournaments);
void UpdateTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record);
void KeepTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record);  // in both maps

// Fetches the tournament of a course card into `deepLinkTournament`. Returns false after showing an error.
RoutineOf<bool> SetDeepLinkTournamentData(Ref<BaseCommand> owner, std::string id);

// Single records
std::shared_ptr<TournamentData> GetTournamentDetails(const std::string& id);
std::shared_ptr<ReadyGoTournamentData> FindReadyGoDetails(const std::string& id);
std::shared_ptr<TournamentDetails> GetCountryClubExtendedTournamentData(const std::string& id);
const TournamentValidationData* GetTournamentValidationData(const std::string& id);
inline bool HasTournamentValidation(const std::string& id) { return GetTournamentValidationData(id) != nullptr; }

// If there are no ready-go tournaments or brackets, the calendar's tournaments are returned instead.
std::vector<std::shared_ptr<BaseTournamentData>> GetTournamentDataArray(EventCalendarType eventType,
                                                                        TournamentType type);
std::vector<std::shared_ptr<BaseTournamentData>> GetRecommendedTournamentDataArray(EventCalendarType eventType,
                                                                                   TournamentType type);
std::shared_ptr<BaseTournamentData> GetTournamentData(const std::string& id, TournamentType type,
                                                      EventCalendarType eventType);              // empty id: the first
std::shared_ptr<CountryClubTournamentData> GetCountryClubTournamentData(const std::string& id);  // empty id: the first
std::shared_ptr<BaseTournamentData> GetTournamentDataFromAll(const std::string& id);
EventCalendarType CalendarType(const BaseTournamentData& tournament);

// Whether this client can play: it needs the courses, and doesn't support realistic terrain
bool IsRoundValidOnMobile(const Round& round);
bool AreRoundsValidOnMobile(const std::vector<Round>& rounds);
bool IsTournamentValidOnMobile(const TournamentDataExpanded& tournament);
bool IsTournamentValidOnMobile(const ReadyGoTournamentData& tournament);  // by its own course, not its rounds
bool IsTournamentValidOnMobile(const BracketTournamentData& tournament);

bool NeedsAgeVerification(const TournamentDataExpanded& tournament);
bool IsPagedLeaderboardAvailable(const TournamentData& tournament);
bool IsPagedLeaderboardAvailable(const GameSession& game);

std::vector<Tier> GetTournamentTiers(const TournamentData& tournament);  // tiers with prizes
// Returns the player's tier if the tournament has prizes for it or no prizes at all, otherwise the tournament's first.
Tier GetPlayerLeaderboardTier(const Player& player, const TournamentData& tournament);

// Returns the tier whose ranking a player sees first: their own, or else the tournament's highest. Returns nullopt if
// the tournament is open to no tier.
std::optional<Tier> TierOfRanking(const TournamentData& tournament, Tier playerTier);

std::string SetDate(const std::optional<DateTime>& date);                     // "Jul 4", localised
const MobileConfig::FeaturedTournamentGroup* TryGetFeatureTournamentGroup();  // null unless it is running
}  // namespace TournamentLogic
