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

// What the client keeps of tournaments, and the rules that their screens share. The tournaments' home fills the lists
// anew whenever it opens; each has the server's order. What isn't found is absent, and never an error.
namespace TournamentLogic {
template <class Tournament>
using Lists = std::map<TournamentType, std::vector<std::shared_ptr<Tournament>>>;
template <class Record>
using Records = std::map<std::string, std::shared_ptr<Record>>;  // by id

// Only those that this client can play
inline PlayerWide<Lists<TournamentDataExpanded>> tournamentTypeDataMap;  // of the event calendar
inline PlayerWide<Lists<ReadyGoTournamentData>> activeReadyGoTournaments, recommendedReadyGoTournaments;
inline PlayerWide<Lists<BracketTournamentData>> activeBracketTournaments, recommendedBracketTournaments;
inline PlayerWide<Lists<TournamentDataExpanded>> recommendedLimitedTimeTournaments;
inline PlayerWide<std::vector<std::shared_ptr<CountryClubTournamentData>>> countryClubTournamentData;

// What was fetched of single ones
inline PlayerWide<Records<TournamentDataExpanded>> tournamentDetailsDataMap;  // of every tournament met
inline PlayerWide<Records<TournamentData>> tournamentLeaderboardDetailsMap;   // the full records
inline PlayerWide<Records<TournamentDetails>> tournamentExtendedDetailsMap;   // of the club's
inline PlayerWide<Records<ReadyGoTournamentData>> activeReadyGoDetailsDataMap;
inline PlayerWide<Records<BracketTournamentData>> activeBracketDetailsDataMap;
inline PlayerWide<std::map<std::string, std::vector<TournamentLeaderboardData>>> tournamentLeaderboardDataMap;

inline PlayerWide<std::vector<std::shared_ptr<PromoAsset>>> recommendTournamentList;

// These two outlast the lists.
inline PlayerWide<std::shared_ptr<PromoAsset>> featuredTournament;
inline PlayerWide<std::shared_ptr<BaseTournamentData>> deepLinkTournament;  // that a card or a message points at

void GenerateTournamentLists();  // empties them all
void AddRecommendTournament(const std::shared_ptr<PromoAsset>& promo);
void ReplaceTournamentDetailsDataMap(const std::vector<std::shared_ptr<TournamentDataExpanded>>& tournaments);
void UpdateTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record);
void KeepTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record);  // in both maps

// Fetches what a course card stands for, as `deepLinkTournament`, and answers whether it came. The player is told of a
// failure.
RoutineOf<bool> SetDeepLinkTournamentData(Ref<BaseCommand> owner, std::string id);

// Single records
std::shared_ptr<TournamentData> GetTournamentDetails(const std::string& id);
std::shared_ptr<ReadyGoTournamentData> FindReadyGoDetails(const std::string& id);
std::shared_ptr<TournamentDetails> GetCountryClubExtendedTournamentData(const std::string& id);
const TournamentValidationData* GetTournamentValidationData(const std::string& id);
inline bool HasTournamentValidation(const std::string& id) { return GetTournamentValidationData(id) != nullptr; }

// Without ready-go tournaments or brackets, those of the calendar stand in for them.
std::vector<std::shared_ptr<BaseTournamentData>> GetTournamentDataArray(EventCalendarType eventType,
                                                                        TournamentType type);
std::vector<std::shared_ptr<BaseTournamentData>> GetRecommendedTournamentDataArray(EventCalendarType eventType,
                                                                                   TournamentType type);
std::shared_ptr<BaseTournamentData> GetTournamentData(const std::string& id, TournamentType type,
                                                      EventCalendarType eventType);  // without an id, the first
std::shared_ptr<CountryClubTournamentData> GetCountryClubTournamentData(const std::string& id);  // likewise
std::shared_ptr<BaseTournamentData> GetTournamentDataFromAll(const std::string& id);
EventCalendarType CalendarType(const BaseTournamentData& tournament);

// What can be played here: courses that this client has, and no realistic terrain
bool IsRoundValidOnMobile(const Round& round);
bool AreRoundsValidOnMobile(const std::vector<Round>& rounds);
bool IsTournamentValidOnMobile(const TournamentDataExpanded& tournament);
bool IsTournamentValidOnMobile(const ReadyGoTournamentData& tournament);  // by its own course, not its rounds
bool IsTournamentValidOnMobile(const BracketTournamentData& tournament);

bool NeedsAgeVerification(const TournamentDataExpanded& tournament);
bool IsPagedLeaderboardAvailable(const TournamentData& tournament);
bool IsPagedLeaderboardAvailable(const GameSession& game);

std::vector<Tier> GetTournamentTiers(const TournamentData& tournament);  // that have prizes
// The player's own when the tournament has prizes for it, or has none at all; otherwise the tournament's first.
Tier GetPlayerLeaderboardTier(const Player& player, const TournamentData& tournament);

// The ranking that a player begins with: of their own tier, or of the highest that the tournament has. None: it is open
// to no tier at all.
std::optional<Tier> TierOfRanking(const TournamentData& tournament, Tier playerTier);

std::string SetDate(const std::optional<DateTime>& date);                     // "Jul 4" as the player writes it
const MobileConfig::FeaturedTournamentGroup* TryGetFeatureTournamentGroup();  // of the configuration, while it is on
}  // namespace TournamentLogic
