#include "options/OptionsDesktopPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "options/TopFAQEntry.h"
#include "options/selectors/OptionSettings.h"
#include "options/sound/Volumes.h"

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

OptionSelectorSimpleEntry* OptionsDesktopPanel::AddRow(const Part<GameObject>& grid, Fill fill, bool isFixedInGame) {
  const auto row = Instantiate(rotaryPrefab, grid);
  rows.emplace_back(row->gameObject);
  fill(*row);
  if (isFixedInGame && openedIn == OptionsLogic::OpenedIn::Game) row->LockSettings(true);
  return row;
}

template <class T>
void OptionsDesktopPanel::Bind(ValueOption<T>& option, std::function<T()> chosen) {
  bindings.push_back(
      {[&option, chosen] { return chosen() != option.Get(); }, [&option, chosen] { option.Set(chosen()); }});
}
static bool IsOn(const OptionSelectorSimpleEntry& row) {
  return row.Selection() == StringTable::GetString("Generic.On");
}
void OptionsDesktopPanel::BindSwitch(BoolOption& option, const OptionSelectorSimpleEntry* row) {
  Bind<bool>(option, [row] { return IsOn(*row); });
}
template <NamedEnum E>
void OptionsDesktopPanel::BindChoice(EnumOption<E>& option, const OptionSelectorSimpleEntry* row) {
  Bind<E>(option, [row] { return FindEnum<E>(row->Selection()).value_or(E{}); });
}

void OptionsDesktopPanel::CreateOptions() {
  using namespace OptionSettings;
  auto& options = Options();
  screenResolutionOption = AddRow(videoGrid, CreateScreenResolutionOption, true);
  displayModeOption = AddRow(videoGrid, CreateFullscreenOption, true);
  BindSwitch(options.shadowsEnabled, AddRow(videoGrid, CreateShadowOption));

  BindChoice(options.ccPassOption, AddRow(generalGrid, CreateCCPassOption));
  BindSwitch(options.customizeEquipmentOption, AddRow(generalGrid, CreateCustomEquipmentOption));
  const auto* language = AddRow(generalGrid, CreateLanguageOption, true);
  Bind<std::int32_t>(options.language, [language] {
    return LocalizationLogic::GetLanguageIndex(LocalizationLogic::GetLanguageById(language->Selection()));
  });
  BindChoice(options.unitMeasurement, AddRow(generalGrid, CreateUnitOption, true));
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
  BindSwitch(options.chatEnabled, AddRow(gameGrid, CreateChatOptions, true));
  BindSwitch(options.holeInOneChallengesEnabled, AddRow(gameGrid, CreateHIOChallengeOption));

  CreateVolumes();
  CreateKeybindings();
}
void OptionsDesktopPanel::CreateVolumes() {
  const std::pair<FloatOption*, const char*> volumes[] = {
      {&Options().masterVolume, "CC_OptionsPanel.MasterVolume"},
      {&Options().musicVolume, "CC_OptionsPanel.MusicVolume"},
      {&Options().commentaryVolume, "CC_OptionsPanel.CommentaryVolume"},
      {&Options().soundEffectsVolume, "CC_OptionsPanel.SoundEffectVolume"}};
  for (const auto& [option, name] : volumes) {
    const auto row = Instantiate(sliderPrefab, audioGrid);
    rows.emplace_back(row->gameObject);
    row->Init(StringTable::GetString(name), option->Get());
    Bind<float>(*option, [slider = static_cast<OptionSelectorDesktopSlider*>(row)] { return slider->Value(); });
  }
}

// A key is on one row at most, and one row at most listens for it.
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
    row->onSelected.Add(this, [this](OptionSelectorKeybinding* selected) {
      for (const auto& [other, one] : keybindings) {
        if (one != selected) one->DeactivateKeyListener();
      }
    });
    row->clearDuplicates.Add(this, [this](KeyCode key) {
      for (const auto& [other, one] : keybindings) {
        if (one->Value() == key) one->ClearValue();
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
  for (const auto& row : rows) row->Destroy();
  rows.clear();
  bindings.clear();
  for (const auto& [action, row] : keybindings) row->gameObject->Destroy();
  keybindings.clear();
  CreateOptions();
  StartRoutine(RepositionScrollView(Ref<ScrollView>(scrollView), {0, 0}));
}

int OptionsDesktopPanel::ResolutionIndex() const { return screenResolutionOption->CurrentIndex(); }
bool OptionsDesktopPanel::IsFullscreen() const { return IsOn(*displayModeOption); }
bool OptionsDesktopPanel::HasNewDisplay() const {
  return ResolutionIndex() != Options().screenResolution.Get() || IsFullscreen() != Options().fullscreen.Get();
}
bool OptionsDesktopPanel::IsPanelDirty() const {
  return HasNewDisplay() || std::ranges::any_of(bindings, [](const Binding& one) { return one.isDirty(); }) ||
         std::ranges::any_of(keybindings, [](const auto& one) {
           return one.second->Value() != KeyBindingManager::GetKeyCode(one.first);
         });
}
void OptionsDesktopPanel::ApplyOptions() const {
  for (const Binding& binding : bindings) binding.apply();
  for (const auto& [action, row] : keybindings) KeyBindingManager::BindKeyCode(action, row->Value());
}
void OptionsDesktopPanel::Update() {
  if (!rows.empty()) applyButton->SetEnabled(IsPanelDirty());
}
