/*
 * Lets the player choose one of the stakes and shows what each result would pay. `Init` stores the
 * stakes, odds and credits, and connects the toggles and the player's updates. Each change of
 * stake or credits leads to `UpdateWager`, which computes everything that depends on them anew.
 */
#include "play/shot/offers/HoleInOneConfirmationPanel.h"

#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "play/texts/UnitHelper.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"

PANEL(CreateHIOChallengePanel, HoleInOneConfirmationPanel, "HoleInOneConfirmationPanel", FixedSize)

// The limits are whole feet. In metres they need their decimals, since credits depend on them.
static std::string WithinText(float feet) {
  const std::string limit = OptionsLogic::UsesStandardMeasurement()
                                ? UnitHelper::GetRoundedDistanceAndUnitsFromFeet(feet, true)
                                : UnitHelper::GetDistanceAndUnitsFromFeet(feet);
  return StringTable::GetFormattedString("HoleInOneConfirmationPanel.WithinXHole", limit);
}

void HoleInOneConfirmationPanel::Init(Player& player, const Amounts& stakes, const HIOHole& odds) {
  amounts = stakes;
  hole = odds;
  credits = player.credits;
  player.onPlayerUpdate.Add(this, [this](Player& updated) {
    // The balance can change while the panel is open, and may then allow or forbid the chosen
    // stake.
    credits = updated.credits;
    UpdateWager();
  });
  for (std::size_t place = 0; place < amounts.size(); ++place) {
    wageAmounts.at(place)->SetText(ToText(amounts[place], "N0"));
    wageToggles.at(place)->onChange.Add(this, [this, place](Toggle* toggle) {
      // The toggle that is switched off reports a change as well; only the one switched on may
      // select its stake.
      if (toggle->Value()) Select(place);
    });
  }
  wageToggles.at(selected)->Set(true);
  winWithin1FootDesc->SetText(WithinText(1));
  winWithin5FeetDesc->SetText(WithinText(5));
  UpdateWager();
}

Ref<ClickListener> HoleInOneConfirmationPanel::CreateClickListener() const {
  return ListenTo(cancelButton, confirmButton);
}

void HoleInOneConfirmationPanel::Select(std::size_t place) {
  selected = place;
  UpdateWager();
}

void HoleInOneConfirmationPanel::UpdateWager() {
  // Prizes are rounded to whole credits: a stake of 100 at a multiplier of 2.5 shows 250.
  const auto prize = [&](float times) { return ToText(MathHelper::RoundToTheRightInt(times * float(Wage())), "N0"); };
  coins->SetText(ToText(credits, "N0"));
  winInTheHole->SetText(prize(hole.multiplierInHole));
  winWithin1Foot->SetText(prize(hole.multiplierOneFoot));
  winWithin5Feet->SetText(prize(hole.multiplierFiveFeet));
  // A stake of the entire balance is allowed: 500 credits are enough for 500, but 499 are not.
  confirmButton->SetEnabled(credits >= Wage());
  if (credits >= amounts.back()) availableCreditsParent->SetActive(false);
}
