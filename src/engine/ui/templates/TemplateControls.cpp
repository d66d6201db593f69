/*
 * Gives an object the control that its element stands for, and fills it from the attributes.
 * AddControl takes at most one branch by element, then adds dragging if `drag` is written, and
 * last shows a fixed state if `show` asks for one. Controls that react to a finger first get a
 * collider with a least size. Settings are made while a control is being prepared, and its value
 * or enabled state is set afterwards.
 */
#include "engine/ui/templates/TemplateControls.h"

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/controls/DragItem.h"
#include "engine/ui/controls/PopupList.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollBar.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"
#include "engine/ui/templates/TemplateTexts.h"
#include "engine/ui/touch/Collider.h"

// The smallest area that a finger can hit, even if the control looks smaller.
static Vector2 LeastTouch(float unit) { return Vector2(std::ceil(36 * unit) * 2); }

// For the component sheet, which shows all states at once.
static void ShowStateAsked(Attributes& read, GameObject* object) {
  auto* face = object->Find<ControlFace>();
  // Without a face `show` is not even asked for, and is left for ReportUnknown.
  if (!face || !read.Has("show")) return;
  // Focus is not a ControlLook and has a call of its own, so it is handled before the choice.
  if (read.Text("show") == "focus") return face->ShowFocus(true);
  face->Show(read.Choice("show", ControlLook::Normal,
                         {{"hover", ControlLook::Hover}, {"pressed", ControlLook::Pressed}, {"on", ControlLook::On}}),
             true);
}

void AddControl(Attributes& read, GameObject* object) {
  const std::string& element = read.node.element;
  // The size is a whole, even number: a unit of 1 gives 72, and 0.7 gives ceil(25.2) * 2 = 52.
  const auto touchable = [&] { PartOf<Collider>(object)->leastSize = LeastTouch(read.node.unit); };
  if (element == "button") {
    touchable();
    const Ref<Button> button = object->Add<Button>();
    button->takesReturn = read.Flag("byReturn");
    // `byReturn` has three cases. Yes sets takesReturn, a written no sets spendsOrDeletes, and
    // leaving it out sets neither. That is why this second read has the opposite default.
    button->spendsOrDeletes = !read.Flag("byReturn", true);
    button->SetEnabled(read.Flag("enabled", true));
  } else if (element == "toggle") {
    touchable();
    object
        ->AddPrepared<Toggle>([&](Toggle& toggle) {
          toggle.group = read.Count("group");
          toggle.startsOn = read.Flag("on");
          toggle.canBeNone = read.Flag("canBeNone");
        })
        ->SetEnabled(read.Flag("enabled", true));
  } else if (element == "slider") {
    touchable();
    // The steps are known before the value arrives.
    object->AddPrepared<Slider>([&](Slider& slider) { slider.steps = read.Count("steps"); })
        ->SetQuietly(read.Number("value"));
  } else if (element == "progress") {
    // Only shows a value, so it gets no touch area here.
    object->Add<ProgressBar>()->SetQuietly(read.Number("value"));
  } else if (element == "scrollBar") {
    const Ref<ScrollBar> bar = object->Add<ScrollBar>();
    // Elements are built in the order of the file, so the scroll view must be written before its
    // bar. If none is found, the bar is left unconnected.
    if (auto* scroll = object->Parent()->FindInChildren<ScrollView>(GameObject::Search::All)) scroll->Connect(bar);
  } else if (element == "popup") {
    touchable();
    object->Add<PopupList>();
  } else if (element == "input") {
    touchable();
    object
        ->AddPrepared<TextInput>([&](TextInput& input) {
          // The limit and the allowed characters are set before SetValue brings in the first text.
          input.limit = read.Count("limit");
          input.takesFocus = read.Flag("focus");
          input.manyLines = read.Flag("manyLines");
          input.allowed = read.Choice("allowed", TextInput::Allowed::Anything,
                                      {{"anything", TextInput::Allowed::Anything},
                                       {"integer", TextInput::Allowed::Integer},
                                       {"decimal", TextInput::Allowed::Decimal},
                                       {"alphanumeric", TextInput::Allowed::Alphanumeric},
                                       {"username", TextInput::Allowed::Username},
                                       {"name", TextInput::Allowed::Name}});
          input.SetPassword(read.Flag("masked"));
          input.SetPlaceholder(read.Text("hint"));
        })
        ->SetValue(read.Text("value"));
    if (read.Has("hintKey")) GiveLocalisedText(object, read.Text("hintKey"));
  }
  // Stands outside the chain above, so that a button can be dragged too. Asking for the touch area
  // twice just sets the same size again.
  if (read.Has("drag")) {
    touchable();
    object->Add<DragItem>()->start = read.Choice("drag", DragItem::Start::AnyWay,
                                                 {{"yes", DragItem::Start::AnyWay},
                                                  {"sideways", DragItem::Start::Sideways},
                                                  {"upright", DragItem::Start::UpAndDown},
                                                  {"hold", DragItem::Start::AfterHold}});
  }
  // Comes after the control has its value and enabled state, so that the state asked for is the
  // last one set here.
  ShowStateAsked(read, object);
}
