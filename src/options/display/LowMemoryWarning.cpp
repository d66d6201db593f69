#include "options/display/LowMemoryWarning.h"

#include "data/images/ImageLoader.h"
#include "engine/object/Clock.h"
#include "options/display/LowMemoryConfig.h"
#include "options/display/LowMemoryWarningPanel.h"
#include "services/EventLogic.h"

namespace {
struct Warnings {
  int shown = 0;  // in this run
  double last = 0;
};
}  // namespace
static ProcessWide<Warnings> warnings;

void LowMemoryWarning::ReceivedLowMemoryWarning(const std::string& text) {
  RespondToLowMemoryWarning(text == "PurgeOnly");
}
void LowMemoryWarning::OnMessage(std::string_view message, const std::any& argument) {
  if (message == "ReceivedLowMemoryWarning") ReceivedLowMemoryWarning(std::any_cast<std::string>(argument));
  if (message == "ReceivedLowMemoryWarningNoParam") ReceivedLowMemoryWarningNoParam();
}

void LowMemoryWarning::RespondToLowMemoryWarning(bool purgeOnly) {
  ImageLoader::PurgeAll();
  if (purgeOnly) return;
  const LowMemoryConfig& config = LowMemoryConfig::Instance();
  const double now = Clock::RealTime();
  const bool isBurst = warnings->last > 0 && now - warnings->last <= config.checkTime;
  warnings->last = now;
  if ((!isBurst && !config.showImmediate) || warnings->shown >= config.maxShowCount) return;
  ++warnings->shown;
  StartRoutine(ShowPanel());
}

Routine LowMemoryWarning::ShowPanel() {
  const auto panel = CreateLowMemoryWarningPanel();
  EventLogic::LowMemoryPanelDisplayed();
  const auto clicks = panel->CreateClickListener();
  co_await clicks->NextOrBack();
  panel->Destroy();
}
