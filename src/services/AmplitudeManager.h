#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>

struct CountryClubData;

// Manages the analytics client: starts it according to the player's consent, sets the user id, and adds the player's
// properties to every event.
namespace AmplitudeManager {
void Create();

void StartAnonymousSession();
void StartSession(std::int64_t csUserId);
void CustomEvent(const std::string& name, const std::string& folder, const std::string& subfolder,
                 const std::string& subfolder2, std::optional<std::int64_t> value,
                 const std::map<std::string, std::string>& data);
void UpdateUserCountryClubProperties(const CountryClubData& club);  // of the player's own club
}  // namespace AmplitudeManager
