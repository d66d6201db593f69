/*
 * Opens the game's panels at several screen sizes and languages and collects what is wrong with
 * them as texts, so that an empty list means success. Opener keeps one world for a whole run, in
 * which one panel after another is shown, stepped, examined and removed. One test examines the
 * layout and the log, another types into the input fields and looks for the caret and the last
 * letter. A last test compares the sprite atlas with the icons and the theme.
 */
#include <gmock/gmock.h>
#include <set>

#include "core/strings/StringTable.h"
#include "engine/draw/Font.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/SpriteAtlas.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/layout/Yielding.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/templates/PanelPreview.h"
#include "engine/ui/templates/Theme.h"
#include "ui/PanelFactory.h"

namespace {
struct Size {
  int width, height;
  const char* language;  // other languages have longer texts
};
class Catalogue : public testing::TestWithParam<Size> {};
// GoogleTest finds this function by its name, so a failure names its parameter as "1334x750 en"
// instead of as raw bytes.
void PrintTo(const Size& size, std::ostream* out) { *out << size.width << "x" << size.height << " " << size.language; }

// True if no parent clips or masks this place in the object's space.
bool IsInSight(const GameObject& object, const Vector2& place) {
  const Vector3 world = object.transform.TransformPoint({place, 0});
  // The walk starts at the object itself, so its own clipping and masking count as well.
  for (const GameObject* above = &object; above; above = above->Parent()) {
    const Vector2 there(above->transform.InverseTransformPoint(world));
    const auto* panel = above->Find<UiPanel>();
    const auto* widget = above->Find<Widget>();
    // A width of zero stands for a panel that doesn't clip, and the check below skips it.
    const Vector4 view = panel && panel->Clips() ? panel->FinalClipRegion() : Vector4(0);
    // The region is made 2 units larger in both directions, so a place right at its edge still
    // counts as in sight.
    if (view.z > 0 && !Rect::Around(Vector2(view), {view.z + 2, view.w + 2}).Contains(there)) return false;
    if (widget && widget->masks && !widget->LocalRect().Contains(there)) return false;
  }
  return true;
}

// Types up to 200 characters. Returns what is wrong, or an empty string.
std::string FaultOfTyping(World& world, TextInput* input) {
  using enum TextInput::Allowed;
  const bool isNumber = input->allowed == Integer || input->allowed == Decimal;
  input->SetValue("");
  input->Select();
  world.Step(0.1);
  // Both words have 10 characters, so 20 of them make the 200. A number field gets digits, because
  // letters would tell nothing about its layout.
  for (int word = 0; word < 20; ++word) Input::InjectText(isNumber ? "7000000000" : "Moorhaven ");
  for (int frame = 0; frame < 20; ++frame) world.Step(0.1);
  if (!input->IsSelected()) return "has lost the keyboard";
  auto* const text = input->gameObject->FindByName("Text")->Find<Label>();
  if (text->Text().empty() || text->IsCut() || Yielding::IsCutTooShort(*text)) return "cuts \"" + text->Text() + "\"";
  // back() needs at least one glyph, so the check for an empty text has to come first.
  const TextLayout::Glyph& last = text->Shown().Glyphs().back();
  const Vector2 start(text->LocalRect().min.x + last.place.x, text->TopOfText() + last.place.y);
  // The place is moved by one unit, so that it doesn't lie exactly on the corner of the glyph.
  if (!IsInSight(*text->gameObject, start + Vector2(1, 1))) return "hides what was typed last";
  return IsInSight(*input->gameObject->FindByName("Caret"), {0, 0}) ? "" : "hides the caret";
}

// Opens panels one after another as the game does, in one world for each screen size.
class Opener {
 public:
  explicit Opener(const Size& size) {
    Screen::SetSize(size.width, size.height);
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      const bool isMissing = line.text.starts_with("There is no resource");
      // A missing resource counts as a fault whatever the level of its line, and so does every
      // line of the category "panels".
      if (line.level >= LogLevel::Error || line.category == "panels" || isMissing) faults.push_back(line.text);
    });
    StringTable::SetLanguageByCode(size.language);
    world.Root()->Add<PanelFactory>();
  }

  std::vector<std::string> FaultsOf(const std::string& name) {
    try {
      const auto panel = PreviewPanel(name);
      for (int i = 0; i < 12; ++i) world.Step(0.1);
      // A field starts as false and stays true once a class in one panel has used it. The verdict
      // is therefore only complete after the last panel.
      for (const auto& [field, isWanted] : FieldsOf(*panel)) fields[field] |= isWanted;
      const auto found = CheckPanel(panel);
      faults.insert(faults.end(), found.begin(), found.end());
    } catch (const std::exception& error) {
      // An exception becomes a fault of this panel, and the remaining panels are still tested.
      faults.push_back(error.what());
    }
    PanelFactory::Instance()->RemoveAll();
    // Comes before the faults are handed over, so what is logged during the removal still counts
    // for this panel. The exchange then leaves an empty list for the next one.
    world.Step();
    return std::exchange(faults, {});
  }

  std::vector<std::string> FaultsOfTyping(const std::string& name) {
    const auto panel = PreviewPanel(name);
    for (int i = 0; i < 12; ++i) world.Step(0.1);
    std::vector<std::string> found;
    for (TextInput* input : panel->FindAllInChildren<TextInput>(GameObject::Search::All)) {
      // The search also finds inputs in inactive parts, which have to be switched on up to the
      // root before they can be typed into.
      for (GameObject* around = input->gameObject; around; around = around->Parent()) around->SetActive(true);
      const std::string fault = FaultOfTyping(world, input);
      if (!fault.empty()) found.push_back(input->gameObject->name + " " + fault);
      if (input->IsMasked() && input->limit != 10) found.push_back("a password field should allow 10 characters");
      ++inputs;
    }
    PanelFactory::Instance()->RemoveAll();
    if (panel) panel->Destroy();
    world.Step();
    return found;
  }

  int inputs = 0;                      // inputs tested so far
  std::map<std::string, bool> fields;  // of all templates; true: used by a class

 private:
  World world;
  std::vector<std::string> faults;
};
}  // namespace

TEST_P(Catalogue, EveryPanelFitsTheScreen) {
  // The set drops creators that occur in several rows, so a panel is opened once for each size.
  std::set<std::string> names{"TableSheet"};
  if (GetParam().width == 1334) names.insert({"ComponentSheet", "ComponentSheet2"});  // laid out for this size only
  for (const PanelRow& row : PanelCatalogue()) names.insert(row.creator);
  Opener opener(GetParam());
  for (const std::string& name : names) EXPECT_THAT(opener.FaultsOf(name), testing::IsEmpty()) << name;
  for (const auto& [field, isWanted] : opener.fields) EXPECT_TRUE(isWanted) << field << " should be used by a class";
}

TEST_P(Catalogue, InputFieldsShowTheCaretAndTheLastLetter) {
  std::set<std::string> names{"ScreenKeyboard", "DynamicEntries/Topshop/TopShopCheckoutGiftEntry",
                              "InboxAndBonus/EnterCodePanel", "ClassicStore/GivePage"};
  for (const PanelRow& row : PanelCatalogue()) names.insert(row.creator);
  Opener opener(GetParam());
  for (const std::string& name : names) EXPECT_THAT(opener.FaultsOfTyping(name), testing::IsEmpty()) << name;
  // Without this the test would also pass if no input had been found.
  EXPECT_GT(opener.inputs, 30);
}

TEST(SpriteAtlas, EverySpriteHasAnIconOrALook) {
  World world;
  const SpriteAtlas& atlas = SpriteAtlas::Open(SpriteAtlas::common);
  EXPECT_GT(atlas.Names().size(), 20u);
  EXPECT_EQ(atlas.Names("silver_"), (std::vector<std::string>{"silver_L", "silver_L2"}));
  for (const std::string& name : atlas.Names()) {
    const SpriteAtlas::Entry& entry = *atlas.Find(name);
    EXPECT_TRUE(!Font::Icon(entry.icon).empty() || Theme::Now().FindLook(entry.look, false)) << name;
  }
}
// Five sizes and two tests make ten runs.
INSTANTIATE_TEST_SUITE_P(Screens, Catalogue,
                         testing::Values(Size{1334, 750, "en"}, Size{1024, 768, "de"}, Size{2436, 1125, "fr"},
                                         Size{800, 480, "es"}, Size{Graphics::WidestFor(1000), 1000, "de"}));
