#include "engine/ui/controls/TextInput.h"

#include "engine/data/Utf8.h"
#include "engine/device/Device.h"
#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

void TextInput::Created() {
  PointerEvents::Of(gameObject)->onClick.Add(this, &TextInput::OnClick);
  Show();
}

Label* TextInput::FindLabel(std::string_view name) const {
  const GameObject* object = gameObject->FindByName(name);
  return object ? object->Find<Label>() : nullptr;
}

void TextInput::SetValue(std::string to) {
  std::u32string text = FromUtf8(to);
  if (limit > 0 && text.size() > std::size_t(limit)) text.resize(std::size_t(limit));
  Change(text, int(text.size()));
}
void TextInput::SetPlaceholder(std::string to) {
  placeholder = std::move(to);
  Show();
}
void TextInput::SetMasked(bool on) {
  masked = on;
  Show();
}
void TextInput::ShowError(bool on) {
  wrong = on;
  wantsFocus |= on;  // so that it can be mended at once
  Show();
}
void TextInput::SetCaret(int to) {
  isAllMarked = false;
  caret = std::clamp(to, 0, int(FromUtf8(value).size()));
  shownAt = Clock::UnscaledTime();
  Show();
}

void TextInput::MarkAll() {
  SetCaret(std::numeric_limits<int>::max());
  isAllMarked = !value.empty();
}

void TextInput::Select() { UiInput::Select(gameObject); }
void TextInput::Deselect() {
  if (IsSelected()) UiInput::Select(nullptr);
}
TextInput* TextInput::Selected() {
  const GameObject* object = UiInput::Selected();
  return object ? object->Find<TextInput>() : nullptr;
}
void TextInput::ShowSelected(bool on) {
  isAllMarked = false;
  shownAt = Clock::UnscaledTime();
  Show();
  onSelect.Raise(this, on);
}

void TextInput::OnClick(GameObject* /*object*/) {
  Select();
  Label* label = FindLabel("Text");
  const UiRoot* root = UiRoot::Above(gameObject);
  if (label && root && !value.empty()) {
    const Vector3 world = root->Camera()->ScreenToWorld(Vector3(UiInput::LastPosition(), 0));
    const Vector2 point(label->gameObject->transform.InverseTransformPoint(world));
    SetCaret(label->Shown().CharacterAt(point - Vector2(label->LocalRect().min.x, label->TopOfText())));
  }
  onTap.Raise(this);
}

bool TextInput::IsAllowed(char32_t character) const {
  const bool digit = character >= '0' && character <= '9';
  const bool letter = (character >= 'a' && character <= 'z') || (character >= 'A' && character <= 'Z');
  const bool accented = character >= 0xC0;
  if (character < ' ' && !(character == '\n' && manyLines)) return false;
  if (accepts && !accepts(character)) return false;
  switch (allowed) {
    case Allowed::Anything: return true;
    case Allowed::Integer: return digit || character == '-';
    case Allowed::Decimal: return digit || character == '-' || character == '.';
    case Allowed::Alphanumeric: return digit || letter;
    case Allowed::Username: return digit || letter || character == '_';
    case Allowed::Name: return letter || accented || character == ' ' || character == '-' || character == '\'';
  }
  return true;
}

void TextInput::Change(std::u32string text, int newCaret) {
  std::string changed = ToUtf8(text);
  caret = newCaret;
  isAllMarked = false;
  shownAt = Clock::UnscaledTime();
  const bool isNew = changed != value;
  value = std::move(changed);
  if (isNew) wrong = false;
  Show();
  if (isNew) onChange.Raise(this);
}
void TextInput::Insert(std::string_view typed) {
  std::u32string text = isAllMarked ? U"" : FromUtf8(value);
  int at = std::min(caret, int(text.size()));
  const bool isNumber = allowed == Allowed::Integer || allowed == Allowed::Decimal;
  for (const char32_t character : FromUtf8(typed)) {
    if (limit > 0 && int(text.size()) >= limit) break;
    if (isNumber && character == '-' && (at > 0 || text.starts_with(U'-'))) continue;  // only in front
    if (IsAllowed(character)) text.insert(text.begin() + at++, character);
  }
  Change(text, at);
}
void TextInput::Erase(int from, int to) {
  if (isAllMarked) return Change({}, 0);
  std::u32string text = FromUtf8(value);
  from = std::max(from, 0);
  to = std::min(to, int(text.size()));
  if (from < to) Change(text.erase(std::size_t(from), std::size_t(to - from)), from);
}

bool TextInput::WasPressed(KeyCode key) {
  const double now = Clock::UnscaledTime();
  if (Input::WasPressed(key)) {
    held = key;
    repeatsAt = now + 0.4;
    return true;
  }
  if (held != key || !Input::IsDown(key) || now < repeatsAt) return false;
  repeatsAt = now + 0.04;
  return true;
}

void TextInput::TakeKeys() {
  const bool control = Input::IsDown(KeyCode::LeftControl) || Input::IsDown(KeyCode::RightControl);
  if (control && Input::WasPressed(KeyCode::V)) return Insert(Device::Clipboard());
  if (control && Input::WasPressed(KeyCode::A)) MarkAll();
  if (!Input::TypedText().empty() && !control) Insert(Input::TypedText());
  if (WasPressed(KeyCode::Backspace)) Erase(caret - 1, caret);
  if (WasPressed(KeyCode::Delete)) Erase(caret, caret + 1);
  if (WasPressed(KeyCode::LeftArrow)) SetCaret(caret - 1);
  if (WasPressed(KeyCode::RightArrow)) SetCaret(caret + 1);
  if (WasPressed(KeyCode::Home)) SetCaret(0);
  if (WasPressed(KeyCode::End)) SetCaret(std::numeric_limits<int>::max());
  if (!Input::WasPressed(KeyCode::Return) && !Input::WasPressed(KeyCode::KeypadEnter)) return;
  if (manyLines) return Insert("\n");
  onSubmit.Raise(this);
}

Vector2 TextInput::CaretPosition() {
  Label* label = FindLabel("Text");
  if (!label) return {0, 0};
  const Vector2 inLabel = label->Shown().CaretAt(caret) + Vector2(label->LocalRect().min.x, label->TopOfText());
  return Vector2(
      gameObject->transform.InverseTransformPoint(label->gameObject->transform.TransformPoint({inLabel, 0})));
}

void TextInput::Show() {
  if (!gameObject) return;
  if (Label* text = FindLabel("Text")) {
    std::string bullets;
    for (std::size_t i = FromUtf8(value).size(); masked && i > 0; --i) bullets += "•";
    text->SetText(masked ? bullets : value);
  }
  if (Label* hint = FindLabel("Hint")) {
    hint->SetText(placeholder);
    hint->gameObject->SetActive(value.empty());
  }
  if (auto* face = gameObject->Find<ControlFace>()) {
    face->Show(wrong ? ControlLook::Pressed : IsSelected() ? ControlLook::On : ControlLook::Normal);
  }
}

// Keeps the caret where it belongs, and in sight.
void TextInput::Update() {
  if (std::exchange(wantsFocus, false) && !Selected()) {
    Select();
    if (wrong && masked) MarkAll();  // nobody mends what can't be read
  }
  GameObject* const mark = gameObject->FindByName("Caret");
  if (!mark) return;
  const bool on = IsSelected();
  if (mark->IsActive() != on) mark->SetActive(on);
  if (!on) return;
  auto* shape = mark->Find<Widget>();
  shape->SetAlpha(isAllMarked ? 0.3f : std::fmod(Clock::UnscaledTime() - shownAt, 1.0) < 0.55 ? 1 : 0);
  Vector2 place = CaretPosition();
  const auto* widget = gameObject->Find<Widget>();
  Label* const text = FindLabel("Text");
  if (widget && text) {
    const Placing* placing = widget->FindPlacing();
    const Rect room = widget->LocalRect();
    const float left = room.min.x + (placing ? placing->left : 0), right = room.max.x - (placing ? placing->right : 0);
    // A text only ever slides out to the left, also in a field that has the focus before it has its size.
    const float slid = text->Place().x - text->gameObject->transform.LocalPosition().x;
    const float by = std::min(place.x > right ? right - place.x : place.x < left ? left - place.x : 0, slid);
    text->gameObject->transform.SetLocalPosition(text->gameObject->transform.LocalPosition() + Vector3(by, 0, 0));
    place.x += by;
  }
  // While all is marked, the caret is as wide as the text.
  if (!caretWidth) caretWidth = int(shape->MakePlacing().width.value);  // it may not have been laid out yet
  shape->SetWidth(isAllMarked && text ? int(text->PrintedSize().x) : caretWidth);
  if (isAllMarked) place.x -= float(shape->Width()) / 2;
  const float height = float(shape->Height());
  shape->MakePlacing().byCode = true;
  mark->transform.SetLocalPosition(
      {place.x, place.y - std::max(height, float(text ? text->FontSize() : 0) * 1.3f) / 2, 0});
}
