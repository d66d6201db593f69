#include "shop/promotions/bonus/RewardDelivery.h"

#include "player/LoadProfileCommand.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "state/player/PlayerLogic.h"

void RewardDelivery::AddAttachments(MultiPackOpeningCommand& opening,
                                    const std::vector<ItemInboxMessageAttachment>& attachments) {
  for (const ItemInboxMessageAttachment& attachment : attachments) {
    switch (attachment.type) {
      case AttachmentType::AddItem:
      case AttachmentType::AddGear: opening.AddEquipment(attachment.code, attachment.quantity); break;
      case AttachmentType::AddCredits: opening.AddCreditAward(attachment.quantity); break;
      case AttachmentType::AddCoins: opening.AddCoinAward(attachment.quantity); break;
      case AttachmentType::AddApparelPack: opening.AddSponsorPacks(attachment.gearPacks); break;
      default: break;  // The opening has no card for it.
    }
  }
}

Routine RewardDelivery::ReloadProfile(Ref<BaseCommand> parent) {
  const auto load = LoadProfileCommand::Create(parent);
  load->includeInventory = true;
  co_await Call(load);
  PlayerLogic::PlayerUpdate();
}
