#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// What servers and screens are told about the handset, and what it does for the player.
namespace Device {
inline constexpr int platformId = 3;
inline constexpr std::string_view store = "Google", system = "Android", kind = "mobile";
inline constexpr int apiLevel = 33;

std::string OperatingSystem();  // a text that contains "Android"
inline std::string PackageName() { return "org.zuzu.client"; }
std::string Version();   // the package's version name, ".", its code
std::uint64_t Memory();  // physical, in bytes
std::string Model();
std::string Name();
void SetModel(std::string model);  // to try the layouts of other handsets
bool IsDesktop();                  // for a large screen, with keys and a mouse
void SetDesktop(bool desktop);     // before anything asks: it holds for the whole run
std::string Language();            // "en", "pt-BR"…, from the environment
bool HasDisplay();

// What a handset asks the player for. Here everything is granted, unless a test says otherwise.
enum class Permission { Granted, Refused, RefusedForGood };
Permission AskPermission(std::string_view name);
void SetPermission(std::string_view name, Permission answer);

// In the player's browser, and only http and https. False, and nothing happens, for any other address. Without a
// display it is only recorded.
bool OpenUrl(std::string_view address);
const std::vector<std::string>& OpenedUrls();
std::string Clipboard();
void SetClipboard(std::string text);
// To another app. There is none here: the text goes to the clipboard.
void Share(std::string_view text, std::string_view subject = {}, std::string_view picture = {},
           std::string_view target = {});
}  // namespace Device
