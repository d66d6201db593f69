/*
 * Runs the dialogs for the shot clock and for the tiers. In the clock dialog a preset only writes
 * its name into the input, so presets and typed numbers are both checked in OnInput. The results
 * stay in shotclockAmount and Chosen for the owner to read.
 */
#include "clubs/tournaments/extras/ExtrasDialogs.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"

PANEL(CreateCCTournamentsShotClockOptionsPanel, CCTournamentsShotClockOptionsPanel,
      "CountryClubs/CCTournamentsShotClockOptionsPanel", BaseWidth)
PANEL(CreateCCTournamentsTierSelectionPanel, CCTournamentsTierSelectionPanel,
      "CountryClubs/CCTournamentsTierSelectionPanel", BaseWidth)

// ---- The clock
void CCTournamentsShotClockOptionsPanel::Created() {
  continueButton->SetEnabled(false);
  shotclockInput->onChange.Add(this, [this](TextInput*) { OnInput(); });
  clockOffToggle->onChange.Add(this, [this](Toggle* off) {
    if (!off->Value()) return;
    shotclockAmount = 0;
    shotclockInput->SetPlaceholder(StringTable::GetString("Generic.Off"));
    shotclockInput->SetValue("");
    continueButton->SetEnabled(true);
  });
  for (Toggle* toggle : clockToggles) {
    toggle->onChange.Add(this, [this](Toggle* changed) {
      if (changed->Value()) shotclockInput->SetValue(changed->gameObject->name);
    });
  }
}

void CCTournamentsShotClockOptionsPanel::OnInput() {
  constexpr int least = 10, most = 120;
  const auto seconds = FromText<std::int32_t>(shotclockInput->Value());
  for (Toggle* toggle : clockToggles) {  // deselects presets that don't match the input
    if (toggle->gameObject->name != shotclockInput->Value()) toggle->Set(false, Toggle::Notify::No);
  }
  // Empty or unreadable text leaves the amount as it was, and continuing is possible only with the
  // clock off.
  if (!seconds) return continueButton->SetEnabled(clockOffToggle->Value());
  if (clockOffToggle->Value()) clockOffToggle->Set(false, Toggle::Notify::No);  // typing a number switches the clock on
  shotclockAmount = *seconds;
  // Both limits are allowed: 10 and 120 pass, 9 and 121 don't. The amount is stored before this
  // check, so it counts only while the button is enabled.
  continueButton->SetEnabled(*seconds >= least && *seconds <= most);
}

// ---- The tiers
void CCTournamentsTierSelectionPanel::Init(const std::vector<bool>& allowed) {
  // Needs an entry in `allowed` for each toggle, in the same order.
  for (std::size_t tier = 0; tier < tierToggles.size(); ++tier) {
    tierToggles[tier]->Set(allowed[tier], Toggle::Notify::No);
    tierToggles[tier]->onChange.Add(this, [this](Toggle*) {
      // At least one tier has to stay on.
      continueButton->SetEnabled(std::ranges::any_of(tierToggles, [](const auto& toggle) { return toggle->Value(); }));
    });
  }
}
void CCTournamentsTierSelectionPanel::SetAll(bool on) {
  // Doesn't pass Notify::No as Init does, because Init's handlers have to run to update the
  // continue button.
  for (Toggle* toggle : tierToggles) toggle->Set(on);
}
std::vector<bool> CCTournamentsTierSelectionPanel::Chosen() const {
  std::vector<bool> chosen;
  for (const auto& toggle : tierToggles) chosen.push_back(toggle->Value());
  return chosen;
}
