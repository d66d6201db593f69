/*
 * Runs the avatar view and the wardrobe view side by side under one header, and shows one of them
 * at a time. Clicks on the transition panel start switches, which wait for one another. The back
 * buttons, the shop, the country club and a failed load all end in CloseDown, which starts a
 * single exit routine. That routine saves the avatar first and the clothes second, and then ends
 * the command. Once `exitRoutine` is set, clicks no longer switch views and badges stay hidden.
 */
#include "avatar/editor/EditAvatarAndApparelCommand.h"

#include "avatar/editor/AvatarApparelTransitionPanel.h"
#include "avatar/editor/AvatarCustomizationCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarPortrait.h"
#include "avatar/wardrobe/ApparelInventoryCommand.h"
#include "avatar/wardrobe/ApparelOutfit.h"
#include "avatar/wardrobe/ApparelPreview.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/HeaderLogic.h"
#include "services/EventLogic.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "ui/OwnPanel.h"

Ref<EditAvatarAndApparelCommand> EditAvatarAndApparelCommand::Create(BaseCommand* parent, StartUpView startUpView) {
  const auto command = TypedBaseCommand::Create(parent);
  command->startUpView = startUpView;
  return command;
}

// The panel and the header handle come before the views, whose callbacks use both. The click loop
// comes last, and its presence tells ExitCommands that the start has been completed.
void EditAvatarAndApparelCommand::OnRun() {
  transitionPanel = OwnPanel(this, CreateAvatarApparelTransitionPanel());
  CreateHandle();
  CreateViews();
  clickLoop = StartRoutine(ClickLoop());
}

void EditAvatarAndApparelCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateAllVisible();
  navHandle->Init(startUpView == StartUpView::Apparel ? "Header.MyApparel" : "Header.MyAvatar", HeaderMode::Sub,
                  ColorLogic::JexGreen);
  navHandle->CreateButton(HeaderLogic::kButtonApparelStore, this, [this] { OnApparelStore(); });
  navHandle->onBackButton.Add(this, &EditAvatarAndApparelCommand::CloseDown);
  navHandle->onCountryClubButton.Add(this, &EditAvatarAndApparelCommand::OnCountryClub);
  HeaderEntry::Show(this, navHandle);
}

void EditAvatarAndApparelCommand::CreateViews() {
  const auto updateHeaderText = std::bind_front(&EditAvatarAndApparelCommand::UpdateHeaderText, this);
  inventoryCommand = ApparelInventoryCommand::Create(this, startUpView);
  inventoryCommand->updateHeaderText = updateHeaderText;
  inventoryCommand->tweenAvatarBadge = [this](bool show) { transitionPanel->TweenAvatarBadge(show && !exitRoutine); };
  // If this comes while the views are still being created, `clickLoop` is null and ExitCommands
  // leaves at once, without saving or asking.
  inventoryCommand->onLoadFailed = [this] { CloseDown(); };
  inventoryCommand->Run();

  customizationCommand = AvatarCustomizationCommand::Create(this, startUpView, false);
  customizationCommand->updateHeaderText = updateHeaderText;
  customizationCommand->tweenApparelBadge = [this](bool show) {
    transitionPanel->TweenApparelBadge(show && !exitRoutine);
  };
  customizationCommand->Run();
}

// The texts are kept in the handle even if there is no header to update at the moment.
void EditAvatarAndApparelCommand::UpdateHeaderText(const std::string& text, const std::string& subText) {
  navHandle->headerLine = text;
  navHandle->subheaderLine = subText;
  if (HeaderCommand* header = HeaderCommand::Instance()) header->UpdateHandle(navHandle);
}

Routine EditAvatarAndApparelCommand::ClickLoop() {
  const auto clicks = transitionPanel->CreateClickListener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) {
      CloseDown();
    } else if (!exitRoutine) {
      const bool isForAvatar = clicked == transitionPanel->avatarButton->gameObject;
      // Each switch gets the one before it to wait for. With quick taps on Apparel and then
      // Avatar, the wardrobe is fully shown before it is hidden again, so the two views never
      // animate against each other.
      switchRoutine = StartRoutine(SwitchTo(isForAvatar ? StartUpView::Avatar : StartUpView::Apparel, switchRoutine));
    }
  }
}

Routine EditAvatarAndApparelCommand::SwitchTo(StartUpView view, Ref<::Run> earlierSwitch) {
  // The exchange lets go of the earlier run once it has ended. Otherwise each switch would keep
  // its predecessor for as long as it runs itself.
  if (earlierSwitch) co_await std::exchange(earlierSwitch, nullptr);
  if (view == StartUpView::Avatar) {
    co_await inventoryCommand->HidePanel();
    co_await customizationCommand->ShowPanel();
  } else {
    co_await customizationCommand->HidePanel();
    // A change of gender also changes the clothes, so the outfit is read again before the wardrobe
    // becomes visible.
    if (customizationCommand->gearNeedsRefresh) inventoryCommand->outfit->SetGear();
    co_await inventoryCommand->ShowPanel();
  }
}

void EditAvatarAndApparelCommand::OnCountryClub() {
  result = CommandResult::CountryClub;
  CloseDown();
}

void EditAvatarAndApparelCommand::OnApparelStore() {
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::Apparel;
  result = CommandResult::ZazUraz;
  EventLogic::LogApparelNavigationEvent("InventoryApparelShopButtonClick", "ToZazUraz");
  *ZazUrazLogic::deepLinkedPromoAsset =
      std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_Category, ItemCategory::ZuzuGear);
  ApparelPreview::RemoveOverlay();
  CloseDown();
}

// Can be called repeatedly: while an exit is under way, further calls do nothing.
void EditAvatarAndApparelCommand::CloseDown() {
  if (!exitRoutine) exitRoutine = StartRoutine(ExitCommands());
}

Routine EditAvatarAndApparelCommand::ExitCommands() {
  if (!clickLoop) co_return Exit();
  transitionPanel->TweenAvatarBadge(false);
  transitionPanel->TweenApparelBadge(false);
  // From here on the clothes can't change, while the avatar is being saved and the wait lasts.
  inventoryCommand->StopTakingClicks();
  co_await customizationCommand->SaveCharacter();
  // Has to follow the avatar's save and precede the prompt, so that the prompt deals with the
  // clothes of the current gender.
  if (customizationCommand->gearNeedsRefresh) inventoryCommand->outfit->SetGear();
  co_await inventoryCommand->PromptForSaveAndExitCommand();
  // A new photo is only worth offering if the figure looks different from before.
  if (inventoryCommand->outfit->HasGearChanged() || customizationCommand->HasAvatarChanged()) {
    co_await AvatarPortrait::PromptToUploadPhoto(Ref<BaseCommand>(this));
  }
  customizationCommand->Exit();
  // The exit runs as a routine of its own, so stopping the loop doesn't stop it, even if the back
  // key in that loop started it.
  clickLoop->Stop();
  Exit();
}
