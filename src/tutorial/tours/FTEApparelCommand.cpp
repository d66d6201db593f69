#include "tutorial/tours/FTEApparelCommand.h"

#include "avatar/menu/AvatarManager.h"
#include "avatar/wardrobe/ApparelInventoryGrid.h"
#include "avatar/wardrobe/ApparelInventoryPanel.h"
#include "avatar/wardrobe/entries/ApparelInventoryGearDetailEntry.h"
#include "avatar/wardrobe/entries/ApparelInventoryItemEnttry.h"
#include "core/events/KeysOff.h"
#include "core/strings/ZuzuStrings.h"
#include "data/FilesAwaited.h"
#include "menu/header/HeaderCommand.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/OwnPanel.h"

using Bubble = FTECoverPanel::BubblePrefab;

Ref<FTEApparelCommand> FTEApparelCommand::Create(BaseCommand* parent, ApparelInventoryPanel* panel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->inventoryPanel = panel;
  return command;
}

void FTEApparelCommand::OnRun() {
  StartRoutine(Hold(KeysOff()));
  coverPanel = OwnPanel(this, CreateFTECoverPanel());
  AdvanceFte();
}
void FTEApparelCommand::AdvanceFte() {
  if (stepRoutine) stepRoutine->Stop();  // may still be waiting for the card
  stepRoutine = StartRoutine(ShowNextStep());
}
void FTEApparelCommand::HoldPresses() { coverPanel->Init({.anyClickPassthrough = true}); }
void FTEApparelCommand::SkipToEnd() {
  if (nextStep == Step::Done) return;
  SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::Apparel)->RunAndDestroy();
  nextStep = Step::BackOut;
  AdvanceFte();
}
void FTEApparelCommand::EndFte() {
  if (nextStep < Step::Done || GetState() >= State::Exited) return;
  coverPanel->Hide(true);
  Exit();
}

// The tour ends with an upgrade, so this prefers a shirt with enough cards for one. The newest shirt comes last.
const ApparelInventoryItemEnttry* FTEApparelCommand::FindNewShirt() const {
  const ApparelInventoryItemEnttry* newest = nullptr;
  for (const auto& shirt : GearLogic::AllGearProgressForGearCode("Shirt", false)) {
    const auto* tile = inventoryPanel->grid->GetItemReference(shirt.gearCode);
    if (tile && tile->ShowUpgrade()) newest = tile;
  }
  if (newest) return newest;
  const GearDef* piece = GearLogic::GearToEquipForFTE();
  return piece ? inventoryPanel->grid->GetItemReference(piece->code) : nullptr;
}

Routine FTEApparelCommand::ShowNextStep() {
  co_await EndOfFrame();  // Several changes in one frame count as one step.
  const Step step = nextStep;
  if (step != Step::Done) nextStep = Step(int(step) + 1);
  switch (step) {
    case Step::Tab: Show(inventoryPanel->shirtReference->gameObject, Bubble::TopRight, "FTEApparel.equipTab"); break;
    case Step::Item: {
      const auto* tile = FindNewShirt();
      if (!tile) co_return SkipToEnd();
      if (GearLogic::IsEquipped(*tile->item.gear, GearLogic::GearForView())) {
        nextStep = Step::Upgrade;  // The shirt was put on in an earlier run of the tour.
        co_return AdvanceFte();
      }
      Show(tile->gameObject, Bubble::TopCenter, "FTEApparel.selectGearItem");
      break;
    }
    case Step::Equip:
      FteEventLogic::LogApparelEquip();
      co_await PointAtCard("FTEApparel.equipButton");
      break;
    case Step::Upgrade:
      FteEventLogic::LogApparelUpgrade();
      co_await PointAtCard("FTEApparel.upgradeButton");
      break;
    case Step::BackOut:
      inventoryPanel->newsBesideCard->SetActive(false);  // a banner there would cover the text
      Show(HeaderCommand::Create(nullptr)->BackButtonFTEReference(), Bubble::TopLeft, "fte.mandatory.apparelEquipped");
      break;
    case Step::Done: break;
  }
}

// Blocks all presses until the card is shown and the avatar can change its clothes.
Routine FTEApparelCommand::PointAtCard(const char* text) {
  const bool isUpgrade = nextStep == Step::BackOut;
  HoldPresses();
  {
    const FilesAwaited awaited;
    co_await Until([this] { return inventoryPanel->detailedViewPositioned && !AvatarManager::IsInitializing(); });
  }
  const auto& card = inventoryPanel->detailViewEntry;
  if (!isUpgrade) co_return Show(card->fteEquipReference->gameObject, Bubble::Left, text);
  const auto& tile = card->tile;
  if (!tile->ShowUpgrade() || !tile->fteReference || !PlayerLogic::HasEnoughCoins(tile->item.upgradeCost->coinCost)) {
    co_return SkipToEnd();
  }
  Show(tile->fteReference->gameObject, Bubble::TopLeft, text);
}

void FTEApparelCommand::Show(GameObject* target, Bubble bubble, const char* text) {
  coverPanel->Init({.referenceObject = target,
                    .bubblePrefab = bubble,
                    .fteMessage = ZuzuStrings::TapOrClick(StringTable::GetExpandedString(text))});
}
