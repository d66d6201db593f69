#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// The device as the servers and screens see it, and the services that it offers to the player.
namespace Device {
inline constexpr int platformId = 3;
inline constexpr std::string_view store = "Google", system = "Android", kind = "mobile";
inline constexpr int apiLevel = 33;

std::string OperatingSystem();  // a text that contains "Android"
inline std::string PackageName() { return "org.zuzu.client"; }
std::string Version();   // the version name, ".", and the version code
std::uint64_t Memory();  // physical, in bytes
std::string Model();
std::string Name();
void SetModel(std::string model);  // to try the layouts of other handsets
bool IsDesktop();                  // for a large screen, with keys and a mouse
void SetDesktop(bool desktop);     // call at the start; must not change later
std::string Language();            // "en", "pt-BR"…, from the environment
bool HasDisplay();

// Permissions that a handset asks the player for. All are granted here, unless a test sets another answer.
enum class Permission { Granted, Refused, RefusedForGood };
Permission AskPermission(std::string_view name);
void SetPermission(std::string_view name, Permission answer);

// Opens an http or https address in the player's browser; returns false for any other. Without a display the address is
// only recorded.
bool OpenUrl(std::string_view address);
const std::vector<std::string>& OpenedUrls();
std::string Clipboard();
void SetClipboard(std::string text);
// Shares with another app. There is none here, so the text is copied to the clipboard.
void Share(std::string_view text, std::string_view subject = {}, std::string_view picture = {},
           std::string_view target = {});
}  // namespace Device
