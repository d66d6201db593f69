#pragma once
#include <functional>

#include "avatar/ApparelItem.h"
#include "avatar/editor/EditAvatarAndApparelCommand.h"
#include "state/player/Player.h"

class ApparelFigure;
class ApparelInventoryGearDetailEntry;
class ApparelInventoryItemEnttry;
class ApparelInventoryPanel;
class ApparelOutfit;
class FTEApparelCommand;
struct ApparelCategory;

// The apparel view of the avatar editor, with two sets: Abilities, whose statistics count, and Appearance, a purchase
// that only changes the look. Changes apply at once and are saved in the background.
class ApparelInventoryCommand final : public TypedBaseCommand<ApparelInventoryCommand> {
 public:
  using StartUpView = EditAvatarAndApparelCommand::StartUpView;

  static Ref<ApparelInventoryCommand> Create(BaseCommand* parent, StartUpView startUpView);

  Routine ShowPanel();
  Routine HidePanel();
  void StopTakingClicks();  // called when the editor closes
  Routine PromptForSaveAndExitCommand();

  Ref<ApparelOutfit> outfit;

  // For the tutorial
  void SelectFTEEntry(const ApparelInventoryItemEnttry& entry);

  std::function<void(const std::string& text, const std::string& subText)> updateHeaderText = [](auto&, auto&) {};
  std::function<void(bool show)> tweenAvatarBadge = [](bool) {};
  std::function<void()> onLoadFailed = [] {};

 private:
  using View = Player::ApparelViewState;

  void OnRun() override;
  void OnExit() override;
  void Destroyed() override;
  void OnSavePrompt(bool isShown);
  void AdvanceFte();

  Routine ClickLoop();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine HandleTab(Ref<GameObject> tab);
  void SetPanelView();
  Routine SwitchViewTab(View view);
  void SetView(View view);
  void SetHeaderFor(View view);
  void SwitchToOverview();
  void SwitchToType(const ApparelCategory& category);

  void HandleItem(const ApparelItem& item);
  void RefreshCurrentItemDisplay();
  void ShowGearDetails(const ApparelItem& item);
  Routine ChangeCard(ApparelItem item, bool isOneShown);
  void HideGearDetails();
  void StartCardRoutine(Routine routine);

  void EquipItem(const ApparelInventoryGearDetailEntry& card);
  void Refresh();
  Routine UpgradeItem(Ref<GameObject> clicked);
  static Routine UpgradeEntry(Ref<ApparelInventoryItemEnttry> entry);
  Routine UnlockApparel();
  Routine SaveGear(bool quiet);

  StartUpView startUpView = StartUpView::Apparel;
  Ref<ApparelInventoryPanel> inventoryPanel;
  Ref<ApparelFigure> figure;
  std::shared_ptr<Player> player;
  Ref<FTEApparelCommand> fteCommand;
  Ref<::Run> cardRoutine;
  bool isOpen = false;     // since ShowPanel() was called
  bool isVisible = false;  // faded in and accepting clicks
  bool viewingDetails = false, isClosing = false;
};
