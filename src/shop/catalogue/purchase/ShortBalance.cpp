/*
 * Tells the player that credits or coins are too low, and can lead on to the goals. The currency
 * selects one string key, which serves for the headline and, with a suffix, for the dialog's text.
 */
#include "shop/catalogue/purchase/ShortBalance.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogCommand.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"

namespace ShortBalance {
static std::string KeyOf(bool isInCoins) {
  return isInCoins ? "Purchase.InsufficientCoins" : "Purchase.InsufficientCredits";
}
std::string Headline(bool isInCoins) { return StringTable::GetString(KeyOf(isInCoins)); }

Routine Tell(Ref<BaseCommand> parent, bool isInCoins) {
  using StringTable::GetString;
  ErrorDialogCommand::Buttons buttons{{ErrorDialogAction::Close, GetString("continueTxt")}};
  // The link needs a listener, so the goals button is added only if there is one, in front of the
  // closing button.
  if (*ApplicationEventManager::onDeepLink) {
    buttons.insert(buttons.begin(), {ErrorDialogAction::SeeGoals, GetString("PurchaseFlowPanel.Goals")});
  }
  // For coins, the text's key is `Purchase.InsufficientCoinsText`.
  const auto dialog = co_await Call(
      ErrorDialogCommand::Create(parent, Headline(isInCoins), GetString(KeyOf(isInCoins) + "Text"), buttons));
  if (dialog->result == ErrorDialogAction::SeeGoals) LeaveForGoals();
}

void LeaveForGoals() {
  const auto goals = std::make_shared<BonusMenuDeepLink>();
  goals->startSection = BonusMenuDeepLink::Section::Goals;
  ApplicationEventManager::onDeepLink->Raise(goals);
}
}  // namespace ShortBalance
