#include "play/shot/setup/ShotChoosers.h"

#include "core/commands/InputLock.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/choice/SpinSettingsCommand.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/shot/offers/MulliganCommand.h"
#include "play/shot/setup/GreenAids.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/shot/setup/ShotOffers.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"

// Returns the swing device, or null if the meter is used. The device is suspended, not just locked, because its figures
// have to be hidden, too.
static BaseCommand* DeviceOf(const SetupShotCommand& setup) {
  return setup.swingMeterCommand ? nullptr : setup.swingSource;
}

void ShotChoosers::Open(const Ref<BaseCommand>& command) {
  Drop();
  setup->greenAids->DropPreview();  // the preview shows the previous choice
  setup->setupShotPanel->EnableButtons(false);
  setup->offers->HideBalls();
  BaseCommand::SuspendMany({DeviceOf(*setup)});
  command->StartRoutine(Hold(InputLock({setup->swingMeterCommand})));
  chooser = command;
  command->onComplete.Add(this, &ShotChoosers::OnComplete);
  command->Run();
}

void ShotChoosers::OpenSpinSettings() {
  if (Shows<SpinSettingsCommand>()) return;
  setup->setupShotPanel->ActivateBallDimmer(true);
  const auto spin = SpinSettingsCommand::Create(setup, setup->setupShotPanel->purchaseBallPanel);
  spin->StartRoutine(Hold(InputLock({setup->mulliganCommand})));
  Open(spin);
}

void ShotChoosers::Complete() {
  if (chooser) chooser->Exit();
}
void ShotChoosers::OnComplete(BaseCommand*) {
  BaseCommand::ResumeMany({DeviceOf(*setup)});
  Drop();
  setup->setupShotPanel->EnableBuyBoost();
  setup->setupShotPanel->EnableButtons(true);
}

// Closes the chooser, and restores everything that was dimmed or hidden for it.
void ShotChoosers::Drop() {
  const bool wasSpin = Shows<SpinSettingsCommand>();
  const Ref<BaseCommand> command = std::exchange(chooser, nullptr);
  if (!command) return;
  if (wasSpin) {
    setup->setupShotPanel->ActivateBallDimmer(false);
    setup->setupShotPanel->UpdateEffectDisplay();
  }
  command->onComplete.RemoveAll(this);
  command->Destroy();
  setup->offers->RestoreBallOfferAfter(command);
}
