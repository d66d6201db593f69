#include "play/shot/setup/ShotChoosers.h"

#include "play/aim/SwingSource.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/choice/SpinSettingsCommand.h"
#include "play/shot/offers/MulliganCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/shot/setup/ShotOffers.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"

void ShotChoosers::Open(const Ref<BaseCommand>& command) {
  Drop();
  setup->setupShotPanel->EnableButtons(false);
  setup->offers->HideBalls();
  setup->swingSource->MakeWay(true);
  chooser = command;
  command->onComplete.Add(this, &ShotChoosers::OnComplete);
  command->Run();
}

void ShotChoosers::OpenSpinSettings() {
  if (Shows<SpinSettingsCommand>()) return;
  setup->setupShotPanel->ActivateBallDimmer(true);
  if (setup->mulliganCommand) setup->mulliganCommand->LockInput();
  Open(SpinSettingsCommand::Create(setup, setup->setupShotPanel->purchaseBallPanel));
}

void ShotChoosers::Complete() {
  if (chooser) chooser->Exit();
}
void ShotChoosers::OnComplete(BaseCommand*) {
  setup->swingSource->MakeWay(false);
  Drop();
  setup->setupShotPanel->EnableBuyBoost();
  setup->setupShotPanel->EnableButtons(true);
}

// However the spin settings end, what they have dimmed and locked comes back.
void ShotChoosers::Drop() {
  const bool wasSpin = Shows<SpinSettingsCommand>();
  const Ref<BaseCommand> command = std::exchange(chooser, nullptr);
  if (!command) return;
  if (wasSpin) {
    setup->setupShotPanel->ActivateBallDimmer(false);
    setup->setupShotPanel->UpdateEffectDisplay();
    if (setup->mulliganCommand) setup->mulliganCommand->UnlockInput();
  }
  command->onComplete.RemoveAll(this);
  command->Destroy();
}
