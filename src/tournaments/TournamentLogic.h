#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/object/ProcessWide.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"

struct GameSession;
struct Player;

// What the client keeps of tournaments, by their ids.
namespace TournamentLogic {
template <class T>
using Cache = ProcessWide<std::optional<std::map<std::string, T>>>;  // absent until the tournaments were listed
inline Cache<std::shared_ptr<TournamentDataExpanded>> tournamentDetailsDataMap;
inline Cache<std::shared_ptr<TournamentData>> tournamentLeaderboardDetailsMap;
inline Cache<std::vector<TournamentLeaderboardData>> tournamentLeaderboardDataMap;
inline Cache<std::shared_ptr<ReadyGoTournamentData>> activeReadyGoDetailsDataMap;
inline ProcessWide<std::shared_ptr<BaseTournamentData>> deepLinkTournament;  // that a card or a message points at

void GenerateTournamentLists();  // all of them anew, empty

std::shared_ptr<TournamentData> GetTournamentDetails(const std::string& id);  // absent when it isn't kept
std::shared_ptr<ReadyGoTournamentData> FindReadyGoDetails(const std::string& id);
void KeepTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record);
bool IsTournamentValidOnMobile(const TournamentDataExpanded& tournament);  // All its rounds can be played here.
bool IsPagedLeaderboardAvailable(const GameSession& game);

// The player's own when the tournament has prizes for it, or has none at all; otherwise the tournament's first.
Tier GetPlayerLeaderboardTier(const Player& player, const TournamentData& tournament);
}  // namespace TournamentLogic
