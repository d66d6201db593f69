/*
 * Prepares a player for a tournament that depends on a known age. `AreDue` tells whether the
 * questions are needed; `Ask` then settles the fee first, runs the age verification, and notes the
 * tournament in `answeredFor` only if that succeeded. The fee is only compared with the balance
 * and agreed to here; joining is a separate step.
 */
#include "tournaments/entry/EntryQuestions.h"

#include "account/verification/AgeVerificationCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetString;

// Guests also get credits for saving their account.
static std::int64_t CreditsAfterQuestions() {
  const auto& gift = MobileConfigRepository::Vars().bindCreditGiveAway;
  const bool isPaid = PlayerLogic::UnBindedPlayer() && gift;
  // A guest with 300 credits and a gift of 200 counts as having 500, so `AcceptFee` lets a fee of
  // 500 pass.
  return std::int64_t(PlayerLogic::CurrentPlayer()->credits) + (isPaid ? gift->amount : 0);
}

static RoutineOf<bool> AcceptFee(Ref<BaseCommand> parent, std::string tournament, std::int32_t fee) {
  if (CreditsAfterQuestions() < fee) {
    co_await ShortBalance::Tell(parent, /*isInCoins=*/false);
    co_return false;
  }
  const auto text = StringTable::GetFormattedString("tournamentFeeFirst", ToText(fee, "N0"));
  const auto dialog = co_await Call(
      ConfirmDialogCommand::Create(&*parent, tournament, text, GetString("continueTxt"), GetString("button.cancel")));
  co_return dialog->result == ConfirmDialogAction::Confirm;
}

namespace EntryQuestions {
bool AreDue(const TournamentDataExpanded& tournament) {
  return TournamentLogic::NeedsAgeVerification(tournament) && PlayerLogic::NeedsToSetAge();
}

RoutineOf<bool> Ask(Ref<BaseCommand> parent, std::shared_ptr<const TournamentDataExpanded> tournament) {
  // A free tournament skips the fee dialog and goes straight to the age verification.
  if (tournament->entryFee > 0 && !co_await AcceptFee(parent, tournament->name, tournament->entryFee)) co_return false;
  const auto questions = co_await Call(AgeVerificationCommand::Create(&*parent));
  // A failed attempt leaves the id of an earlier success in place.
  if (questions->success) *answeredFor = tournament->id;
  co_return questions->success;
}
}  // namespace EntryQuestions
