/*
 * Runs the sponsor screen from its opening to the choice of the next screen. RunInternal builds
 * the header, the panel and the tutorial pointer in this order, as the pointer needs a row of the
 * panel, and then handles one click of the panel at a time. The header's buttons work outside this
 * loop through callbacks, so avatarAndApparelCommand has to tell them whether the wardrobe is
 * open. Leaving by the loop saves the preferences last; the header's back button and a choice in
 * the wardrobe end the command through Exit.
 */
#include "shop/gear/sponsors/SponsorshipCommand.h"

#include "avatar/editor/EditAvatarAndApparelCommand.h"
#include "engine/ui/controls/Button.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/HeaderLogic.h"
#include "services/EventLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/sponsors/ActivateSponsorCommand.h"
#include "shop/gear/sponsors/SponsorChoosePanel.h"
#include "shop/gear/sponsors/SponsorPreferences.h"
#include "shop/gear/sponsors/SponsorshipEntry.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/FTEPointerCommand.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Ref<SponsorshipCommand> SponsorshipCommand::Create(BaseCommand* parent, const SponsorshipDeepLink& link) {
  const auto command = TypedBaseCommand::Create(parent);
  command->deepLink = link;
  return command;
}

Routine SponsorshipCommand::RunInternal() {
  ShowHeader();
  ShowPanel();
  CheckTutorial();
  for (;;) {
    // Drops the clicks that came in while the last one was handled, so a double tap doesn't start
    // a second activation.
    clicks->PopAll();
    co_await clicks;
    const Ref<GameObject> clicked = clicks->Pop();
    if (clicked == choosePanel->backButton->gameObject) break;
    if (clicked == choosePanel->sponsorButton->gameObject) {
      co_await EditApparel();
    } else if (const auto* entry = clicked->FindInParents<SponsorshipEntry>()) {
      co_await SelectSponsor(entry->sponsorDef.code);
    }
  }
  co_await Call(SponsorPreferences::CreateSaveCommand(this));
}

void SponsorshipCommand::ShowHeader() {
  navHandle = HeaderCommand::TemplateHardCurrencyOnly();
  navHandle->Init("Sponsor.ChooseASponsor", HeaderMode::Sub, ColorLogic::SponsorHeader);
  navHandle->onBackButton.Add(this, &SponsorshipCommand::OnBackButton);
  navHandle->CreateButton(HeaderLogic::kButtonEditApparel, this, [this] { OnHeaderButton(); });
  HeaderEntry::Show(this, navHandle);
}

void SponsorshipCommand::ShowPanel() {
  choosePanel = OwnPanel(this, CreateSponsorChoosePanel());
  choosePanel->Init(SponsorLogic::AllSponsors());
  choosePanel->OnTimerComplete.Add(this, [this] {
    // Has to come before Refresh, whose rows read the sponsor state anew.
    SponsorLogic::CheckSponsorExpired();
    choosePanel->Refresh();
  });
  clicks = choosePanel->CreateClicklistener();
}

void SponsorshipCommand::CheckTutorial() {
  if (!deepLink.allowFTE || !FTELogic::ShowSponsorFte()) return;
  // With a sponsor active or a wait running, no row shows the button to point at, so the step
  // counts as done.
  if (SponsorLogic::SponsorActiveOrInCoolDown()) return MarkTutorialDone();
  fteCommand = FTEPointerCommand::Create(this, PointerTours::Sponsorship(choosePanel->FTEActivateReferenceObject()));
  fteCommand->Run();
}

void SponsorshipCommand::MarkTutorialDone() {
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::Sponsorship)->RunAndDestroy();
}

// Takes the code by value, since a coroutine's reference parameter could dangle after a
// suspension. The tutorial step is done with the choice itself, even if no activation follows;
// only a success moves the pointer on to the way out.
Routine SponsorshipCommand::SelectSponsor(std::string code) {
  if (fteCommand) MarkTutorialDone();
  const auto activation = ActivateSponsorCommand::Create(this, code);
  activation->isForTutorial = FTELogic::IsReadyForSecondBotGame();
  co_await Call(activation);
  if (!activation->isActivated || !fteCommand) co_return;
  fteCommand->Destroy();
  fteCommand = FTEPointerCommand::Create(this, PointerTours::BackOut());
  fteCommand->Run();
}

Routine SponsorshipCommand::EditApparel() {
  using Editor = EditAvatarAndApparelCommand;
  choosePanel->Activate(false);
  EventLogic::LogApparelNavigationEvent("SponsorEditApparelButtonClick", "ToApparelInventory");
  const auto editor = Editor::Create(this, Editor::StartUpView::Apparel);
  avatarAndApparelCommand = editor;
  co_await Call(editor);
  avatarAndApparelCommand = nullptr;
  if (editor->result == Editor::CommandResult::None) {
    choosePanel->Activate(true);
    HeaderCommand::Instance()->UpdateHandle(navHandle);
    co_return choosePanel->UpdateTab();
  }
  // Awaited before Exit, so that the command doesn't end in the middle of the save.
  co_await Call(SponsorPreferences::CreateSaveCommand(this));
  result = editor->result == Editor::CommandResult::ZazUraz ? Result::Zazuraz : Result::CountryClub;
  Exit();
}

// These two saves have no parent, so that they finish after the screen has closed.
void SponsorshipCommand::OnHeaderButton() {
  // The wardrobe is already open, from here or from the panel's button.
  if (avatarAndApparelCommand) return;
  StartRoutine(EditApparel());
  SponsorPreferences::CreateSaveCommand(nullptr)->RunAndDestroy();
}
void SponsorshipCommand::OnBackButton() {
  FteEventLogic::LogSponsorEnd();
  SponsorPreferences::CreateSaveCommand(nullptr)->RunAndDestroy();
  if (fteCommand) fteCommand->Destroy();
  HeaderEntry::Remove(navHandle);
  Exit();
}

void SponsorshipCommand::Destroyed() {
  // Null if the command ends before ShowPanel has made it.
  if (clicks) clicks->DetachAll();
}
