#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// What servers and screens are told about the handset, and what it does for the player.
namespace Device {
inline constexpr int platformId = 3;
inline constexpr std::string_view store = "Google", system = "Android", kind = "mobile";
inline constexpr int apiLevel = 33;

std::string OperatingSystem();  // a text that contains "Android"
std::string Version();          // the package's version name, ".", its code
std::uint64_t Memory();         // physical, in bytes
std::string Model();
std::string Name();
void SetModel(std::string model);  // to try the layouts of other handsets
std::string Language();            // "en", "pt-BR"…, from the environment

bool IsNetworkReachable();  // whether any network but the machine's own is up
void SetNetworkReachable(std::optional<bool> reachable);  // for tests; absent: the truth

// In the player's browser, and only http and https. False, and nothing happens, for any other address.
bool OpenUrl(std::string_view address);
std::string Clipboard();
void SetClipboard(std::string text);
void Share(std::string_view text, std::string_view subject = {}, std::string_view picture = {},
           std::string_view target = {});

// What was asked of the world outside, for tests.
const std::vector<std::string>& OpenedUrls();
}  // namespace Device
