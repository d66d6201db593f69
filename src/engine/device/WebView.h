#pragma once
#include <optional>
#include <string_view>

// A web page over the game. This machine can't show one, so the page opens in the player's browser and only its place
// is recorded.
namespace WebView {
struct Place {  // in pixels at 160 dpi
  int left = 0, top = 0, width = 0, height = 0;
  bool operator==(const Place&) const = default;
};

bool Show(std::string_view address, const Place& place);  // false if the address isn't a web page
bool ShowFullScreen(std::string_view address);
void Close();
const std::optional<Place>& Shown();
}  // namespace WebView
