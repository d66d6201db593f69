#pragma once
#include <optional>
#include <string_view>

// A page of the web over the game's own picture. This machine has nothing to show one with: it opens in the player's
// browser, and where it would lie is only noted.
namespace WebView {
struct Place {  // in pixels of a screen with 160 of them to the inch
  int left = 0, top = 0, width = 0, height = 0;
  bool operator==(const Place&) const = default;
};

bool Show(std::string_view address, const Place& place);  // false for what is no page
bool ShowFullScreen(std::string_view address);
void Close();
const std::optional<Place>& Shown();
}  // namespace WebView
