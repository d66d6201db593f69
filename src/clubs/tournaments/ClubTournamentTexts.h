#pragma once
#include <string>

struct ClubTournamentRound;
struct CountryClubCreateTournamentData;

// The display texts shared by the wizard's pages.
namespace ClubTournamentTexts {
std::string CutLine(const ClubTournamentRound& round);  // "Top 8 and ties"
std::string Duration(const std::string& minutes);       // "24 h", above three days "5 d"
std::string ShotClock(int seconds);                     // 0: "Off"
std::string Tiers(const std::string& codes);            // "All tiers" or "Custom"
std::string Credits(int amount);
}  // namespace ClubTournamentTexts
