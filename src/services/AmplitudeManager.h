#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>

struct CountryClubData;

// Looks after the analytics client: starts it as the player's consent allows, tells it who plays, and adds to every
// event what is known of the player.
namespace AmplitudeManager {
void Create();

void StartAnonymousSession();
void StartSession(std::int64_t csUserId);
void CustomEvent(const std::string& name, const std::string& folder, const std::string& subfolder,
                 const std::string& subfolder2, std::optional<std::int64_t> value,
                 const std::map<std::string, std::string>& data);
void UpdateUserCountryClubProperties(const CountryClubData& club);  // of the player's own club
}  // namespace AmplitudeManager
