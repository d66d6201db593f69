/*
 * Turns the attachments of a message into cards of a pack opening, and reloads the profile
 * afterwards. AddAttachments only fills the opening it is given; the caller runs it and then
 * awaits ReloadProfile.
 */
#include "shop/promotions/bonus/RewardDelivery.h"

#include "player/LoadProfileCommand.h"
#include "shop/gear/PowerUpLogic.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "state/player/PlayerLogic.h"

// Spins and scratchers are shown as the power-ups that the store sells.
static void AddGames(MultiPackOpeningCommand& opening, PowerUpDef::BenefitType game, std::int32_t count) {
  // Without a matching power-up no card is added. This affects only what is shown.
  if (const auto def = PowerUpLogic::FindByBenefit(game)) opening.AddEquipment(def->id, count);
}

void RewardDelivery::AddAttachments(MultiPackOpeningCommand& opening,
                                    const std::vector<ItemInboxMessageAttachment>& attachments) {
  using BenefitType = PowerUpDef::BenefitType;
  for (const ItemInboxMessageAttachment& attachment : attachments) {
    switch (attachment.type) {
      case AttachmentType::AddItem:
      // Items and gear are both found by their code, so they share one call.
      case AttachmentType::AddGear: opening.AddEquipment(attachment.code, attachment.quantity); break;
      case AttachmentType::AddCredits: opening.AddCreditAward(attachment.quantity); break;
      case AttachmentType::AddCoins: opening.AddCoinAward(attachment.quantity); break;
      // Packs come as a list of their own, so the quantity is not used.
      case AttachmentType::AddApparelPack: opening.AddSponsorPacks(attachment.gearPacks); break;
      case AttachmentType::AddSpins: AddGames(opening, BenefitType::CoinSpin, attachment.quantity); break;
      case AttachmentType::AddScratchers: AddGames(opening, BenefitType::CoinScratcher, attachment.quantity); break;
      default: break;  // the opening has no card for other types
    }
  }
}

Routine RewardDelivery::ReloadProfile(Ref<BaseCommand> parent) {
  const auto load = LoadProfileCommand::Create(parent);
  // Rewards can be items as well as currency, so the inventory is loaded too.
  load->includeInventory = true;
  co_await Call(load);
  // Called after the load, so that the update is based on the new profile.
  PlayerLogic::PlayerUpdate();
}
