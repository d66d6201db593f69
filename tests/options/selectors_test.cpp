#include <gtest/gtest.h>

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/object/World.h"
#include "engine/ui/UiTest.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/UiInput.h"
#include "net/transport/ClientSession.h"
#include "options/language/CountrySelectionPanel.h"
#include "options/language/OptionLanguageSelector.h"
#include "options/selectors/OptionSelectorGameMode.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"
#include "options/selectors/OptionSelectorSimpleEntry.h"
#include "options/selectors/OptionSettings.h"
#include "options/sound/AudioOption.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "ui/PanelFactory.h"

namespace {
using OptionsLogic::Options;

struct Selectors : testing::Test {
  World world;
  Selectors() {
    world.Root()->Add<PanelFactory>();
    StringTable::SetLanguageByCode("en");
    ClientSession::Instance().activePlayer = std::make_shared<Player>();
  }
  ~Selectors() override { EXPECT_EQ(world.Errors(), 0); }

  template <class Tile>
  Ref<Tile> Open(const char* name, void (*fill)(Tile&)) {
    const auto tile = Instantiate<Tile>(name, PanelParent(PanelRoot::BaseWidth));
    fill(*tile);
    return tile;
  }
  template <class Tile>
  Ref<Tile> OpenTile(void (*fill)(Tile&)) {
    return Open<Tile>("Options/OptionTile", fill);
  }
  static std::string TextOf(const Component& in, const char* name) {
    return in.gameObject->FindByName(name)->Find<Label>()->Text();
  }
  static void Click(const Component& in, const char* name) { UiInput::Click(in.gameObject->FindByName(name)); }
  void Pass(double seconds) {
    for (double left = seconds; left > 0; left -= 0.05) world.Step(0.05);
  }
};
}  // namespace

TEST_F(Selectors, GoOnToTheNextValueAndFollowTheOption) {
  const auto chat = OpenTile<OptionSelectorBoolean>(OptionSettings::CreateChatOptions);
  EXPECT_EQ(TextOf(*chat, "header") + ": " + TextOf(*chat, "stateMessage"), "Chat: On");
  UiInput::Click(chat->gameObject);
  EXPECT_FALSE(Options().chatEnabled.Get());
  EXPECT_EQ(TextOf(*chat, "stateMessage"), "Off");
  Options().chatEnabled.Set(true);
  EXPECT_EQ(TextOf(*chat, "stateMessage"), "On");
  int refusals = 0;
  chat->SetDisabled(true, [&] { ++refusals; });
  UiInput::Click(chat->gameObject);
  EXPECT_EQ(refusals, 1);
  EXPECT_TRUE(Options().chatEnabled.Get());

  const auto side = OpenTile<OptionSelectorEnum>(OptionSettings::CreateSwingMeterOption);
  std::string seen;
  for (int i = 0; i < 4; ++i) {
    seen += TextOf(*side, "stateMessage") + " ";
    UiInput::Click(side->gameObject);
  }
  EXPECT_EQ(seen, "Right side Left side None Right side ");

  const auto units = OpenTile<OptionSelectorEnum>(OptionSettings::CreateUnitOption);
  EXPECT_EQ(TextOf(*units, "stateLabel"), "yd") << "in place of an icon";
  const auto language = OpenTile<OptionSelectorLanguage>(OptionSettings::CreateLanguageOption);
  const std::string first = TextOf(*language, "stateMessage");
  UiInput::Click(language->gameObject);
  EXPECT_NE(TextOf(*language, "stateMessage"), first);
}

TEST_F(Selectors, DesktopSelectorsDoNotChangeTheOption) {
  const auto row = Open<OptionSelectorSimpleEntry>("Options/ChoiceRow", OptionSettings::CreateSwingMeterOption);
  Click(*row, "leftArrow");
  EXPECT_EQ(row->Selection(), "None") << "the left arrow should wrap to the last value";
  EXPECT_EQ(Options().swingMeterOption.Get(), OptionsLogic::SwingMeterOption::Right);
  row->LockSettings(true);
  Click(*row, "rightArrow");
  EXPECT_EQ(row->Selection(), "None");

  const auto volume = Instantiate<OptionSelectorDesktopSlider>("Options/VolumeChoiceRow", row->gameObject->Parent());
  volume->Init("Music", 0.4F);
  Click(*volume, "muteToggle");
  EXPECT_EQ(volume->Value(), 0);
  Click(*volume, "muteToggle");
  EXPECT_FLOAT_EQ(volume->Value(), 0.4F);
}

TEST_F(Selectors, MusicComesBackWithItsVolume) {
  Options().musicEnabled.Set(false);
  Options().musicVolume.Set(0);
  const auto audio = Instantiate<AudioOption>("TopOptions/AudioOptions", PanelParent(PanelRoot::BaseWidth));
  audio->Init();
  Click(*audio, "musicOption");
  EXPECT_TRUE(Options().musicEnabled.Get());
  EXPECT_EQ(Options().musicVolume.Get(), 1);
  audio->gameObject->FindByName("soundFXVolumeOption")->FindInChildren<Slider>()->SetValue(0.25F);
  EXPECT_FLOAT_EQ(Options().soundEffectsVolume.Get(), 0.25F);
}

TEST_F(Selectors, RotarySelectorWrapsLocksAndFollowsSwipes) {
  const auto strip =
      Instantiate<OptionSelectorGameModeRotary>("Options/GameModeRotary", PanelParent(PanelRoot::BaseWidth));
  std::vector<bool> locks;
  strip->onLock.Add(strip, [&](bool locks_) { locks.push_back(locks_); });
  strip->Init("Holes", {.options = {"1", "3", "9"}, .displayValues = {"One", "Three", "Nine"}}, -1, 1);
  Pass(1);
  EXPECT_EQ(strip->Selection(), "3");
  EXPECT_EQ(TextOf(*strip, "selectionName"), "Three");
  strip->OptionsThatLock({2});
  locks.clear();
  Click(*strip, "rightArrow");
  Pass(1);
  EXPECT_EQ(strip->Selection(), "9");
  EXPECT_EQ(locks, std::vector<bool>{true});
  Click(*strip, "rightArrow");
  Pass(1);
  EXPECT_EQ(strip->Selection(), "1");
  strip->LockSettings(true);
  Click(*strip, "rightArrow");
  EXPECT_EQ(strip->Selection(), "1");

  strip->Refresh({.options = {"easy", "medium", "hard"}}, 0, 2);
  strip->LockSettings(true);
  Pass(1);
  EXPECT_EQ(strip->Selection(), "easy") << "the first value should be selected while locked";

  strip->Refresh({.options = {"only"}}, -1, 5);
  strip->LockSettings(false);
  Pass(1);
  Click(*strip, "leftArrow");
  EXPECT_EQ(strip->Selection(), "only");

  strip->Refresh({.options = {"practice", "scored"}}, -1, 0);
  for (const bool isShown : {false, true}) {  // Hides the strip before its values are laid out.
    strip->gameObject->SetActive(isShown);
    Pass(1);
  }
  strip->gameObject->FindInChildren<CenterOnChild>()->CenterOn(strip->gameObject->FindByName("OptionEntry01"));
  EXPECT_EQ(strip->Selection(), "scored") << "by a swipe";
}

TEST_F(Selectors, AListClosesWithTheChoice) {
  const auto panel = CreateCountrySelectionPanel();
  std::vector<std::string> news;
  panel->onSelection.Add(panel, [&](const std::string&, const std::string& text, bool hasChanged) {
    news.push_back(text + (hasChanged ? "!" : ""));
  });
  std::vector<std::string> countries;
  for (int i = 0; i < 200; ++i) countries.push_back("Country " + std::to_string(i));
  const auto rowOf = [&](const std::string& text) -> GameObject* {
    for (const auto* label : panel->gameObject->FindAllInChildren<Label>(GameObject::Search::All)) {
      if (label->Text() == text) return label->gameObject->Parent();
    }
    return nullptr;
  };
  for (const char* text : {"Country 121", "Country 121", "beside"}) {
    panel->Init(countries, "Country 120");
    Pass(0.5);
    GameObject* row = rowOf(text);
    UiInput::Click(row ? row : panel->gameObject->FindByName("darkenedOverlay"));
    UiInput::Click(rowOf("Country 122"));  // while the list closes
    Pass(0.5);
    EXPECT_FALSE(panel->gameObject->IsActive());
    EXPECT_FALSE(rowOf("Country 122")->FindByName("selectedHighlight")->IsActive());
  }
  EXPECT_EQ(news, (std::vector<std::string>{"Country 121!", "Country 121", ""}));
}

// Widgets with a template of the test
struct OwnTemplates : UiTest {};

TEST_F(OwnTemplates, ClicksGoThroughAllLanguages) {
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  player->prefferedLanguage = LocalizationLogic::GetLanguageDefByIndex(1)->languageId;
  const auto panel = Open(R"(<panel><button name="Choice"><column>
      <h3 field="languageName" name="Name"/><caption field="languageCode"/></column></button></panel>)");
  GameObject* choice = panel->FindByName("Choice");
  PartOf<::LanguageOption>(choice)->Init();
  const std::string first = panel->FindByName("Name")->Find<Label>()->Text();
  std::set<LanguageId> seen;
  for (int i = 0; i < LocalizationLogic::numberOfLanguages(); ++i) {
    seen.insert(player->prefferedLanguage);
    UiInput::Click(choice);
  }
  EXPECT_EQ(int(seen.size()), LocalizationLogic::numberOfLanguages());
  EXPECT_EQ(panel->FindByName("Name")->Find<Label>()->Text(), first);
}

TEST_F(OwnTemplates, AValueIsChosenFromAListThatOpens) {
  const auto panel = Open(R"(<panel><column name="Holes" width="fill">
      <caption field="optionName"/><button field="dropdown"><row>
        <h3 field="selectedOption" name="Chosen"/><group field="dropdownSelected"/><group field="dropdownUnselected"/>
        <group field="lockSprite" name="Lock"/></row></button>
      <button field="dropdownExit"/>
      <column field="dropdownList" name="List"><button field="dropdownClose"/><grid field="dropdownGrid" cell="200 60">
        <button template="yes" samples="0" field="entryPrefab"><caption field="settingName"/></button></grid></column>
    </column></panel>)");
  const auto click = [&](const char* name) { UiInput::Click(panel->FindByName(name)); };
  auto* holes = PartOf<OptionSelectorGameMode>(panel->FindByName("Holes"));
  std::string locks;
  holes->onLock.Add(holes, [&](bool isLocking) { locks += isLocking ? "L" : "-"; });
  holes->Init("Holes", {"3", "9", "18"}, 1);
  holes->OptionsThatLock({2});
  const GameObject* list = panel->FindByName("List");
  EXPECT_FALSE(list->IsActive());
  click("dropdown");
  EXPECT_TRUE(list->IsActive());
  UiInput::Click(panel->FindByName("dropdownGrid")->Children().back());
  EXPECT_FALSE(list->IsActive());
  EXPECT_EQ(holes->Selection(), "18");
  EXPECT_EQ(locks, "-L");

  holes->LockSettings(true);
  EXPECT_EQ(panel->FindByName("Chosen")->Find<Label>()->Text(), "9");
  click("dropdown");
  EXPECT_FALSE(list->IsActive());
  EXPECT_TRUE(panel->FindByName("Lock")->IsActive());
  EXPECT_THAT(faults, testing::IsEmpty());
}
