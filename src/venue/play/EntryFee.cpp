#include "venue/play/EntryFee.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

int EntryFee::Coins() { return MobileConfigRepository::Vars().velMoraDriveRange.entryFee; }
bool EntryFee::IsCovered() { return PlayerLogic::CurrentPlayer()->coins >= Coins(); }

RoutineOf<bool> EntryFee::Cover(Ref<BaseCommand> flow) {
  if (IsCovered()) co_return true;
  const auto question = co_await Call(
      ConfirmDialogCommand::Create(flow, StringTable::GetString("quon.entryconfirm.title"),
                                   StringTable::GetFormattedString("quon.entryconfirm.body", ToText(Coins(), "N0"))));
  if (question->result == ConfirmDialogAction::Confirm) {
    co_await Call(PurchaseFlowCommand::CreateForShortBalance(flow, InAppSubPanel::Coins));
  }
  co_return IsCovered();
}
