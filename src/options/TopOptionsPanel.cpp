#include "options/TopOptionsPanel.h"

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "options/TopFAQEntry.h"
#include "options/selectors/OptionSettings.h"
#include "options/sound/AudioOption.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/session/SessionLogic.h"

PANEL(CreateTopOptionsPanel, TopOptionsPanel, "TopOptions/TopOptionsPanel", BaseWidth)

using Tiles = std::vector<Weak<OptionSelector>>;
using Boolean = OptionSelectorBoolean;
using Choice = OptionSelectorEnum;

static void ShowTiles(const Tiles& tiles, bool isUsed) {
  for (OptionSelector* tile : tiles) {
    if (tile) tile->SetVisible(isUsed);
  }
}
void TopOptionsPanel::Created() {
  OptionsLogic::OnSkyTrakOptInChange->Add(this, [this](bool isUsed) { ShowTiles(skyTrakOptionList, isUsed); });
  OptionsLogic::OnPhigolfOptInChange->Add(this, [this](bool isUsed) { ShowTiles(phiZuzuOptionList, isUsed); });
}

void TopOptionsPanel::Init(OptionsLogic::OpenedIn place) {
  openedIn = place;
  versionLabel->SetText(Format(StringTable::GetString("TopOptionsPanel.Version"), {JexUtilities::GetBundleVersion()}));
  accountButton->gameObject->SetActive(openedIn == OptionsLogic::OpenedIn::MainMenu);
  SetHomeOptions();
}
const Ref<ClickListener>& TopOptionsPanel::CreateClickListener() {
  clicks = ListenTo(homeButton, graphicButton, audioButton, deviceButton, accountButton, faqButton);
  return clicks;
}

std::vector<TopOptionsPanel::Tab> TopOptionsPanel::Tabs() const {
  return {{&homeButton, &TopOptionsPanel::SetHomeOptions},       {&graphicButton, &TopOptionsPanel::SetGraphicOptions},
          {&audioButton, &TopOptionsPanel::SetAudioOptions},     {&deviceButton, &TopOptionsPanel::SetDeviceOptions},
          {&accountButton, &TopOptionsPanel::SetAccountOptions}, {&faqButton, &TopOptionsPanel::SetFAQOptions}};
}
bool TopOptionsPanel::ShowTab(const GameObject* clicked) {
  for (const auto& [button, show] : Tabs()) {
    if ((*button)->gameObject != clicked) continue;
    if ((*button)->Value()) (this->*show)();  // the deselected tab raises a click, too
    return true;
  }
  return false;
}

void TopOptionsPanel::Clear() {
  account = nullptr;
  for (const auto& object : contents) object->Destroy();
  contents.clear();
  skyTrakOptionList.clear();
  phiZuzuOptionList.clear();
  scrollView->gameObject->SetActive(true);
  StartRoutine(RepositionScrollViewAndShowTopOfView(Ref<Grid>(grid), Ref<ScrollView>(scrollView), true));
}
template <class Tile>
Tile* TopOptionsPanel::Add(void (*fill)(Tile&)) {
  Tile* tile = PartOf<Tile>(contents.emplace_back(Template::Copy(tilePrefab->gameObject, grid->gameObject)));
  fill(*tile);
  return tile;
}
void TopOptionsPanel::DisableInGame(OptionSelector* tile) {
  const bool isFixed = openedIn == OptionsLogic::OpenedIn::Game && SessionLogic::InGame();
  tile->SetDisabled(isFixed, displayDisabledInGameMessage);
}
template <class Page>
Page* TopOptionsPanel::ShowPage(const char* templateName) {
  Clear();
  scrollView->gameObject->SetActive(false);
  const auto page = Instantiate<Page>(templateName, centerLocator);
  contents.emplace_back(page->gameObject);
  return page;
}

void TopOptionsPanel::SetHomeOptions() {
  Clear();
  if (!SwingDeviceManager::IsDeviceMode()) Add<Choice>(OptionSettings::CreateSwingMeterOption);
  Add<Boolean>(OptionSettings::CreateHoleInfoOptions);
  Add<Choice>(OptionSettings::CreateCCPassOption);
  Add<Boolean>(OptionSettings::CreateCustomEquipmentOption);
  DisableInGame(Add<Boolean>(OptionSettings::CreateChatOptions));
  if (SwingDeviceManager::swingDeviceMode() != SwingDeviceType::SkyTrak) {
    Add<Boolean>(OptionSettings::CreateShotDisplayOption);
  }
  Add<Boolean>(OptionSettings::CreateHIOChallengeOption);
  if (OptionsLogic::Options().vibrationEnabled.CanChange()) Add<Boolean>(OptionSettings::CreateVibrationOption);
  DisableInGame(Add<OptionSelectorLanguage>(OptionSettings::CreateLanguageOption));
  DisableInGame(Add<Choice>(OptionSettings::CreateUnitOption));
  Add<Boolean>(OptionSettings::CreateOnlineAvailabilityOption);
}
void TopOptionsPanel::SetGraphicOptions() {
  Clear();
  Add<Boolean>(OptionSettings::CreateApproachGridOption);
  if (!SwingDeviceManager::IsDeviceMode()) {
    Add<Boolean>(OptionSettings::CreateDoraVezOption);
    Add<Boolean>(OptionSettings::CreateRuvizuDidOption);
    Add<Boolean>(OptionSettings::CreatePuttPowerOption);
    Add<Boolean>(OptionSettings::CreateSlowMeterOption);
  }
  if (SwingDeviceManager::swingDeviceMode() != SwingDeviceType::SkyTrak) {
    Add<Boolean>(OptionSettings::CreateShadowOption);
  }
}
void TopOptionsPanel::SetAudioOptions() { ShowPage<AudioOption>("TopOptions/AudioOptions")->Init(); }
void TopOptionsPanel::SetDeviceOptions() {
  Clear();
  if (SwingDeviceLogic::isSkyTrakSupported()) {
    DisableInGame(Add<Boolean>(OptionSettings::CreateSkyTrakOption));
    skyTrakOptionList = {Add<Boolean>(OptionSettings::SkyTrakHandednessOption)};
  }
  OptionSelector* phigolf = Add<Boolean>(OptionSettings::CreatePhiZuzuOption);
  DisableInGame(phigolf);
  if (openedIn == OptionsLogic::OpenedIn::MainMenu && !SwingDeviceLogic::isPhigolfSupported()) {
    phigolf->SetDisabled(true, displayPhigolfAvailabilityMessage);
  }
  phiZuzuOptionList = {Add<Boolean>(OptionSettings::PhiZuzuHandednessOption),
                       Add<Boolean>(OptionSettings::CreatePhiZuzuClubOption),
                       Add<Boolean>(OptionSettings::CreatePhiZuzuAvatarOption),
                       Add<Boolean>(OptionSettings::CreatePhiZuzuAutoPuttOption)};
}
void TopOptionsPanel::SetAccountOptions() {
  account = Ref<TopAccountEntry>(ShowPage<TopAccountEntry>("TopOptions/AccountPage"));
  account->Init();
  if (clicks) clicks->Append(account->CreateClicklistener());
}
void TopOptionsPanel::SetFAQOptions() { ShowPage<TopFAQEntry>("TopOptions/HelpCenter")->Init(); }
