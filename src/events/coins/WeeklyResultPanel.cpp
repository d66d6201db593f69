/*
 * Turns one server message into the weekly result view. `Init` compares the previous division with
 * the new one, picks the texts from that, and shows either the collect or the close button. It
 * then passes the prizes to `SetAward`, which fills both the summary and the award view that
 * `ShowAward` later reveals.
 */
#include "events/coins/WeeklyResultPanel.h"

#include "core/strings/StringTable.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/player/PlayerRules.h"
#include "state/player/ProfileNotices.h"

PANEL(CreateWeeklyResultPanel, WeeklyResultPanel, "WeeklyResultPanel", BaseWidth)

using StringTable::GetString;

// The server only sends an English text. If the text contains several of these phrases, the first one counts.
WeeklyResultPanel::DivisionStatus WeeklyResultPanel::GetPlayerStatus(std::string_view body) {
  using enum DivisionStatus;
  // The order of this table decides, not the position in the text: a body with both "unlocking
  // soon" and "advanced to division" gives `Promoted`.
  static constexpr std::pair<std::string_view, DivisionStatus> phrases[] = {
      {"relegated for inactivity", Inactive}, {"highest active division.", HighestDivision},
      {"advanced to division", Promoted},     {"Prove your skills in division", Demoted},
      {"unlocking soon", Unlocking},
  };
  for (const auto& [phrase, status] : phrases) {
    if (body.find(phrase) != body.npos) return status;
  }
  return None;
}

void WeeklyResultPanel::Init(const SoftCurrencyMessage& message, bool hasAward) {
  rankLabel->SetText(ToText(message.position));
  // Positive means that the player fell: from division 5 to 4 gives 1, from 4 to 5 gives -1.
  // Without a previous division it is 0.
  const int drop = message.previousDivision.value_or(message.division) - message.division;
  // A player who fell can't collect, even with an award.
  const bool canCollect = hasAward && drop <= 0;
  const DivisionStatus status = canCollect ? GetPlayerStatus(message.body) : DivisionStatus::None;
  // Two of the statuses lead to a text of their own; the others leave `capped` empty and its label
  // hidden.
  const std::string capped = status == DivisionStatus::HighestDivision ? GetString("weeklyResults.highest")
                             : status == DivisionStatus::Unlocking     ? GetString("weeklyResults.top")
                                                                       : "";
  // A missing previous division never equals the current one, so such a player gets the "up" text
  // unless the promotion is capped.
  const bool stays = message.previousDivision == message.division || !capped.empty();
  // A fall of two or more divisions, such as 5 to 3, is shown as inactivity, and the division's
  // name is left out.
  const bool isInactive = drop >= 2;
  const std::string division = isInactive ? "" : PlayerLogic::GetDivisionName(message.division);

  preLabel->SetText(GetString(isInactive ? "weeklyResults.inactive"
                              : drop > 0 ? "weeklyResults.down"
                              : stays    ? "weeklyResults.division"
                                         : "weeklyResults.up"));
  // The inactivity text stands alone; the other texts lead up to the division's name and are
  // hidden without it.
  preLabel->gameObject->SetActive(isInactive || !division.empty());
  divisionLabel->SetText(division);
  divisionLabel->gameObject->SetActive(!division.empty());
  promotionCappedLabel->SetText(capped);
  promotionCappedLabel->gameObject->SetActive(!capped.empty());

  collectButton->gameObject->SetActive(canCollect);
  closeButton->gameObject->SetActive(!canCollect);
  SetAward(message, canCollect);
}

void WeeklyResultPanel::SetAward(const SoftCurrencyMessage& message, bool canCollect) {
  const bool hasCoins = message.coins > 0, hasRental = !message.rental.empty();
  const std::string coins = ToText(message.coins, "N0");
  rewardParent->SetActive(canCollect && hasCoins);
  rewardPrizeLabel->SetText(coins);
  coinsAwardIcon->SetActive(hasCoins);
  coinsAwardLabel->gameObject->SetActive(hasCoins);
  coinsAwardLabel->SetText(StringTable::GetFormattedString("weeklyResults.yougetcoins", coins));

  const std::string known = EquipmentDefRepository::GetEquipmentItemName(message.rental);
  // A rental without a known name is shown as the server wrote it.
  const std::string rental = known.empty() ? message.rental : known;
  rentalParent->SetActive(canCollect && hasRental);
  rentalLabel->SetText(rental);
  rentalAwardIcon->SetActive(!hasCoins);
  rentalAwardLabel->gameObject->SetActive(hasRental);
  rentalAwardLabel->SetText(StringTable::GetFormattedString("weeklyResults.yougetrental", rental));
}

void WeeklyResultPanel::ShowAward() {
  // The award's labels were filled by `Init`, so that must have run before.
  offsetParent->SetActive(false);
  coinsAwardParent->SetActive(true);
}
void WeeklyResultPanel::OfferToClose() { closeButton->gameObject->SetActive(true); }
