#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/DragItem.h"
#include "engine/ui/controls/PopupList.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/scrolling/ScrollBar.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateBuilder.h"
#include "engine/ui/templates/TemplateParts.h"
#include "engine/ui/templates/TemplateTexts.h"
#include "engine/ui/touch/Collider.h"

// A finger needs this much, also where the shape is smaller.
static Vector2 LeastTouch(float unit) { return Vector2(std::ceil(36 * unit) * 2); }

// For the component sheet, which shows all states at once.
static void ShowStateAsked(Attributes& read, GameObject* object) {
  auto* face = object->Find<ControlFace>();
  if (!face || !read.Has("show")) return;
  if (read.Text("show") == "focus") return face->ShowFocus(true);
  face->Show(read.Choice("show", ControlLook::Normal,
                         {{"hover", ControlLook::Hover}, {"pressed", ControlLook::Pressed}, {"on", ControlLook::On}}),
             true);
}

void TemplateBuilder::AddControl(Attributes& read, GameObject* object) {
  const std::string& element = read.node.element;
  const auto touchable = [&] { PartOf<Collider>(object)->leastSize = LeastTouch(read.node.unit); };
  if (element == "button") {
    touchable();
    const Ref<Button> button = object->Add<Button>();
    button->takesReturn = read.Flag("byReturn");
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
    object->AddPrepared<Slider>([&](Slider& slider) { slider.steps = read.Count("steps"); })
        ->SetQuietly(read.Number("value"));
  } else if (element == "progress") {
    object->Add<ProgressBar>()->SetQuietly(read.Number("value"));
  } else if (element == "scrollBar") {
    const Ref<ScrollBar> bar = object->Add<ScrollBar>();
    if (auto* scroll = object->Parent()->FindInChildren<ScrollView>(GameObject::Search::All)) scroll->Connect(bar);
  } else if (element == "popup") {
    touchable();
    object->Add<PopupList>();
  } else if (element == "input") {
    touchable();
    object
        ->AddPrepared<TextInput>([&](TextInput& input) {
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
          input.SetMasked(read.Flag("masked"));
          input.SetPlaceholder(read.Text("hint"));
        })
        ->SetValue(read.Text("value"));
    if (read.Has("hintKey")) GiveLocalisedText(object, read.Text("hintKey"));
  }
  if (read.Has("drag")) {
    touchable();
    object->Add<DragItem>()->start = read.Choice("drag", DragItem::Start::AnyWay,
                                                 {{"yes", DragItem::Start::AnyWay},
                                                  {"sideways", DragItem::Start::Sideways},
                                                  {"upright", DragItem::Start::UpAndDown},
                                                  {"hold", DragItem::Start::AfterHold}});
  }
  ShowStateAsked(read, object);
}

static Ease ReadEase(Attributes& read) {
  return read.Choice("ease", Ease::CubicOut,
                     {{"linear", Ease::Linear},
                      {"in", Ease::CubicIn},
                      {"out", Ease::CubicOut},
                      {"inOut", Ease::CubicInOut},
                      {"back", Ease::BackOut},
                      {"bounce", Ease::BounceOut}});
}

template <class T, class Prepare>
static Tween* AddKind(GameObject* object, const Prepare& prepare) {
  return object->AddPrepared<T>([&](T& tween) {
    prepare(tween);
    tween.SetEnabled(false);
  });
}

void TemplateBuilder::AddTween(const TemplateNode& node, GameObject* object) {
  Attributes read(node);
  const std::string kind = read.Text("kind");
  Tween* tween = nullptr;
  if (kind == "alpha") {
    tween = AddKind<TweenAlpha>(object, [&](TweenAlpha& alpha) {
      alpha.from = read.Number("from", 1);
      alpha.to = read.Number("to", 1);
    });
  } else if (kind == "move") {  // from and to where the layout puts it
    tween = AddKind<TweenPosition>(object, [&](TweenPosition& move) {
      move.relative = true;
      move.from = Vector3(read.Pair("from", {0, 0}), 0);
      move.to = Vector3(read.Pair("to", {0, 0}), 0);
    });
  } else if (kind == "scale") {
    tween = AddKind<TweenScale>(object, [&](TweenScale& scale) {
      scale.from = Vector3(read.Number("from", 1));
      scale.to = Vector3(read.Number("to", 1));
    });
  } else if (kind == "turn") {
    tween = AddKind<TweenRotation>(object, [&](TweenRotation& turn) {
      turn.from = {0, 0, read.Number("from")};
      turn.to = {0, 0, read.Number("to")};
    });
  } else if (kind == "color") {
    tween = AddKind<TweenColor>(object, [&](TweenColor& color) {
      color.from = read.FindColor("from").value_or(Color());
      color.to = read.FindColor("to").value_or(Color());
    });
  } else if (kind == "size") {
    tween = AddKind<TweenSize>(object, [&](TweenSize& size) {
      size.from = read.Pair("from", {0, 0});
      size.to = read.Pair("to", {0, 0});
    });
  } else {
    return read.ReportUnreadable("kind", kind);
  }
  tween->group = read.Count("group");
  tween->duration = read.Number("time", 0.28f);
  tween->delay = read.Number("delay");
  tween->ease = ReadEase(read);
  tween->style =
      read.Choice("repeat", Tween::Style::Once,
                  {{"once", Tween::Style::Once}, {"loop", Tween::Style::Loop}, {"back", Tween::Style::PingPong}});
  if (read.Flag("plays")) {  // from the start, by itself
    tween->Sample(0, false);
    tween->SetEnabled(true);
  }
  read.ReportUnknown();
}
