#include "options/OptionsDesktopPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "options/TopFAQEntry.h"
#include "options/selectors/OptionSettings.h"
#include "shop/equipment/EquipmentSavedPanel.h"

PANEL(CreateOptionsDesktopPanel, OptionsDesktopPanel, "Desktop/OptionsDesktopPanel", BaseWidth)

using KeyBindingManager::Actions;
using OptionsLogic::Options;

void OptionsDesktopPanel::Init(OptionsLogic::OpenedIn place) {
  openedIn = place;
  versionLabel->SetText(Format(StringTable::GetString("TopOptionsPanel.Version"), {JexUtilities::GetBundleVersion()}));
  logoutButton->gameObject->SetActive(openedIn == OptionsLogic::OpenedIn::MainMenu);
  Instantiate<TopFAQEntry>("TopOptions/HelpCenter", helpCenterParent)->Init();
  accountEntry = Instantiate<TopAccountEntry>("TopOptions/AccountPage", accountParent);
  accountEntry->Init();
  accountEntry->logOutButton->gameObject->SetActive(false);  // this screen has its own
  accountEntry->saveButton->gameObject->SetActive(false);
  accountEntry->facebookButton->gameObject->SetActive(false);
  CreateOptions();
}
Ref<ClickListener> OptionsDesktopPanel::CreateClickListener() const {
  const auto clicks = ListenTo(settingsButton, helpCenterButton, accountButton, logoutButton, resetKeybindingsButton,
                               restoreDefaultsButton, applyButton, saveAndCloseButton);
  clicks->Append(accountEntry->CreateClicklistener());
  return clicks;
}

bool OptionsDesktopPanel::ShowCategory(const GameObject* clicked) {
  const std::pair<Toggle*, GameObject*> pages[] = {
      {settingsButton, settingsParent}, {helpCenterButton, helpCenterParent}, {accountButton, accountParent}};
  const auto page = std::ranges::find(pages, clicked, [](const auto& one) { return one.first->gameObject; });
  if (page == std::end(pages)) return false;
  for (const auto& [button, parent] : pages) parent->SetActive(button->Value());
  bottomButtons->SetActive(settingsButton->Value());
  for (const auto& [action, row] : keybindings) row->DeactivateKeyListener();
  return true;
}

void OptionsDesktopPanel::CreateOptions() {
  using namespace OptionSettings;
  auto& options = Options();
  const bool isInGame = openedIn == OptionsLogic::OpenedIn::Game;
  CreateVideoRows(isInGame);

  BindChoice(options.ccPassOption, AddRow(generalGrid, CreateCCPassOption));
  BindSwitch(options.customizeEquipmentOption, AddRow(generalGrid, CreateCustomEquipmentOption));
  const auto* language = AddRow(generalGrid, CreateLanguageOption, isInGame);
  Bind<std::int32_t>(options.language, [language] {
    return LocalizationLogic::GetLanguageIndex(LocalizationLogic::GetLanguageById(language->Selection()));
  });
  BindChoice(options.unitMeasurement, AddRow(generalGrid, CreateUnitOption, isInGame));
  BindSwitch(options.onlineAvailability, AddRow(generalGrid, CreateOnlineAvailabilityOption));

  BindChoice(options.swingMeterOption, AddRow(gameGrid, CreateSwingMeterOption));
  BindSwitch(options.holeInfoEnabled, AddRow(gameGrid, CreateHoleInfoOptions));
  BindSwitch(options.approachGridEnabled, AddRow(gameGrid, CreateApproachGridOption));
  BindChoice(options.puttGridDotSpeed, AddRow(gameGrid, CreatePuttGridSpeedOption));
  BindSwitch(options.doraVezEnabled, AddRow(gameGrid, CreateDoraVezOption));
  BindSwitch(options.ruvizuDidEnabled, AddRow(gameGrid, CreateRuvizuDidOption));
  BindSwitch(options.puttingPowerEnabled, AddRow(gameGrid, CreatePuttPowerOption));
  BindSwitch(options.slowMeterEnabled, AddRow(gameGrid, CreateSlowMeterOption));
  BindSwitch(options.shotDisplayEnabled, AddRow(gameGrid, CreateShotDisplayOption));
  BindSwitch(options.chatEnabled, AddRow(gameGrid, CreateChatOptions, isInGame));
  BindSwitch(options.holeInOneChallengesEnabled, AddRow(gameGrid, CreateHIOChallengeOption));

  CreateVolumeRows();
  CreateKeybindings();
}

// Each key belongs to at most one row, and at most one row listens for a key.
void OptionsDesktopPanel::CreateKeybindings() {
  static constexpr std::pair<Actions, const char*> keys[] = {
      {Actions::Close, "Keybindings.CloseLabel"},
      {Actions::OpenChat, "Keybindings.Chat"},
      {Actions::ToggleFlagStick, "Keybindings.FlagStick"},
      {Actions::ToggleAimerVisibility, "Keybindings.AimerVisibility"},
      {Actions::ToggleShotType, "Keybindings.ShotType"},
      {Actions::ToggleClubSelection, "Keybindings.ClubType"},
      {Actions::OpenMiniMap, "Keybindings.Camera"},
      {Actions::SelectCamera1, "Keybindings.Camera1"},
      {Actions::SelectCamera2, "Keybindings.Camera2"},
      {Actions::SelectCamera3, "Keybindings.Camera3"},
      {Actions::SelectCamera4, "Keybindings.Camera4"},
      {Actions::SelectCamera5, "Keybindings.Camera5"},
      {Actions::SelectCamera6, "Keybindings.Camera6"},
  };
  for (const auto& [action, name] : keys) {
    const auto row =
        Instantiate(keybindPrefab, action < Actions::SelectCamera1 ? keybindingGrid : keybindingCameraGrid);
    row->Init(StringTable::GetString(name), KeyBindingManager::GetKeyCode(action));
    row->takesEscape = action == Actions::Close;  // the default key of this action
    row->onSelected.Add(this, [this](OptionSelectorKeybinding* selected) {
      for (const auto& [other, one] : keybindings) {
        if (one != selected) one->DeactivateKeyListener();
      }
    });
    row->clearDuplicates.Add(this, [this, taker = &*row](KeyCode key) {
      for (const auto& [other, one] : keybindings) {
        if (one->Value() != key) continue;
        one->ClearValue();
        if (one != taker)
          EquipmentSavedPanel::ShowText(StringTable::GetFormattedString("Keybindings.Lost", one->Name()));
      }
    });
    keybindings.emplace_back(action, row);
  }
}
void OptionsDesktopPanel::ResetKeybindings() {
  for (const auto& [action, row] : keybindings) row->gameObject->Destroy();
  keybindings.clear();
  CreateKeybindings();
}
void OptionsDesktopPanel::RecreateOptions() {
  ClearRows();
  for (const auto& [action, row] : keybindings) row->gameObject->Destroy();
  keybindings.clear();
  CreateOptions();
  StartRoutine(RepositionScrollView(Ref<ScrollView>(scrollView), {0, 0}));
}

bool OptionsDesktopPanel::IsPanelDirty() const {
  return IsAnyRowDirty() || std::ranges::any_of(keybindings, [](const auto& one) {
           return one.second->Value() != KeyBindingManager::GetKeyCode(one.first);
         });
}
void OptionsDesktopPanel::ApplyOptions() const {
  ApplyRows();
  for (const auto& [action, row] : keybindings) KeyBindingManager::BindKeyCode(action, row->Value());
}
void OptionsDesktopPanel::Update() {
  if (!rows.empty()) applyButton->SetEnabled(IsPanelDirty());
}
