/*
 * Opens addresses through the device and remembers the place of the last page until Close.
 */
#include "engine/device/WebView.h"

#include "engine/device/Device.h"
#include "engine/object/ProcessWide.h"

namespace WebView {
static ProcessWide<std::optional<Place>> shown;

bool Show(std::string_view address, const Place& place) {
  // A refused address leaves the earlier place as it was.
  if (!Device::OpenUrl(address)) return false;
  *shown = place;
  return true;
}
bool ShowFullScreen(std::string_view address) { return Device::OpenUrl(address); }
void Close() { shown->reset(); }
const std::optional<Place>& Shown() { return *shown; }
}  // namespace WebView
