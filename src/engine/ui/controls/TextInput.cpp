/*
 * Edits a text through a caret counted in characters, while the text itself is stored as UTF-8.
 * Typing, pasting, erasing and `SetValue` all end in `Change`, which stores the text, derives
 * `value`, redraws and then raises `onChange`. `TakeKeys` handles the keyboard, and `Update`
 * handles what depends on the layout: the sliding of a single line, the caret and the count.
 * Moving the caret or changing the text clears the mark over the whole text and restarts the
 * blinking.
 */
#include "engine/ui/controls/TextInput.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/data/Utf8.h"
#include "engine/device/Device.h"
#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

void TextInput::Created() {
  PointerEvents::Of(gameObject)->onClick.Add(this, &TextInput::OnClick);
  Show();
}

// With several lines, the frame around the scroll view.
GameObject* TextInput::Frame() const {
  GameObject* const around = gameObject->Parent();
  return manyLines && around && around->Find<ScrollView>() ? around->Parent() : gameObject;
}
Label* TextInput::FindLabel(std::string_view name) const {
  const GameObject* object = gameObject->FindByName(name);
  return object ? object->Find<Label>() : nullptr;
}

void TextInput::SetValue(std::string to) {
  std::u32string text = FromUtf8(to);
  // Cut as characters rather than bytes, so that no UTF-8 sequence is split.
  if (limit > 0 && text.size() > std::size_t(limit)) text.resize(std::size_t(limit));
  Change(text, int(text.size()));
}
void TextInput::SetPlaceholder(std::string to) {
  placeholder = std::move(to);
  Show();
}
void TextInput::SetPassword(bool on) {
  isPassword = on;
  // The password flag decides whether spaces at the ends count, so `value` must be derived again.
  Read();
  SetMasked(on);
}
void TextInput::SetMasked(bool on) {
  masked = on;
  Show();
}
void TextInput::ShowError(bool on) {
  wrong = on;
  // With `on` false, an earlier request for the focus stays.
  wantsFocus |= on;  // so that the player can correct the text at once
  Show();
}
void TextInput::SetCaret(int to) {
  isAllMarked = false;
  caret = std::clamp(to, 0, int(FromUtf8(written).size()));
  shownAt = Clock::UnscaledTime();
  Show();
}

void TextInput::MarkAll() {
  SetCaret(std::numeric_limits<int>::max());
  // Set after `SetCaret`, which clears the mark. An empty text has nothing to mark.
  isAllMarked = !written.empty();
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
  isBeingTyped = false;
  isAllMarked = false;
  shownAt = Clock::UnscaledTime();
  Show();
  onSelect.Raise(this, on);
}

void TextInput::OnClick(GameObject* /*object*/) {
  Select();
  Label* label = FindLabel("Text");
  const UiRoot* root = UiRoot::Above(gameObject);
  if (label && root && !written.empty()) {
    const Vector3 world = root->Camera()->ScreenToWorld(Vector3(UiInput::LastPosition(), 0));
    const Vector2 point(label->gameObject->transform.InverseTransformPoint(world));
    // The point is measured from the top left of the printed text, not from the label's origin.
    SetCaret(label->Shown().CharacterAt(point - Vector2(label->LocalRect().min.x, label->TopOfText())));
  }
  if (!isBeingTyped) onTap.Raise(this);
}

bool TextInput::IsAllowed(char32_t character) const {
  const bool digit = character >= '0' && character <= '9';
  const bool letter = (character >= 'a' && character <= 'z') || (character >= 'A' && character <= 'Z');
  const bool accented = character >= 0xC0;
  // Control characters are refused whatever `allowed` and `accepts` say, except line breaks in a
  // field with several lines.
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
  // Compared before `written` is replaced. A change of the caret alone redraws but keeps the error
  // and raises no event.
  const bool isNew = changed != written;
  written = std::move(changed);
  // Must come before `onChange`, whose handlers may read `Value`.
  Read();
  if (isNew) wrong = false;
  Show();
  if (isNew) onChange.Raise(this);
}
void TextInput::Read() {
  const std::string_view said = Trim(written);
  // " Ann " gives "Ann" in a single line and stays as it is in several lines. Several lines of
  // blanks give an empty value.
  value = isPassword || (manyLines && !said.empty()) ? written : std::string(said);
}
void TextInput::Insert(std::string_view typed) {
  // If all is marked, the typed text starts from nothing, and the limit counts only the new
  // characters.
  std::u32string text = isAllMarked ? U"" : FromUtf8(written);
  int at = std::min(caret, int(text.size()));
  const bool isNumber = allowed == Allowed::Integer || allowed == Allowed::Decimal;
  for (const char32_t character : FromUtf8(typed)) {
    if (limit > 0 && int(text.size()) >= limit) break;
    // In "5" with the caret in front, a minus gives "-5"; a second one is skipped because the text
    // already starts with it.
    if (isNumber && character == '-' && (at > 0 || text.starts_with(U'-'))) continue;  // only in front
    if (IsAllowed(character)) text.insert(text.begin() + at++, character);
  }
  isBeingTyped = true;
  Change(text, at);
}
void TextInput::Erase(int from, int to) {
  isBeingTyped = true;
  if (isAllMarked) return Change({}, 0);
  std::u32string text = FromUtf8(written);
  from = std::max(from, 0);
  to = std::min(to, int(text.size()));
  // Backspace at the start asks for -1 to 0 and Delete at the end asks for one past the text. Both
  // ranges are empty after limiting, so nothing changes.
  if (from < to) Change(text.erase(std::size_t(from), std::size_t(to - from)), from);
}

bool TextInput::WasPressed(KeyCode key) {
  const double now = Clock::UnscaledTime();
  if (Input::WasPressed(key)) {
    held = key;
    // A held key repeats after 0.4 seconds and then every 0.04 seconds at most, once per call.
    // Only the key pressed last is remembered, so pressing another one ends the repetition of the
    // first.
    repeatsAt = now + 0.4;
    return true;
  }
  if (held != key || !Input::IsDown(key) || now < repeatsAt) return false;
  repeatsAt = now + 0.04;
  return true;
}

static int PlaceInLineBeside(Label& label, int caret, int by) {
  const TextLayout& text = label.Shown();
  const float lineHeight = label.PrintedSize().y / float(std::max(label.LineCount(), 1));
  // `CaretAt` gives the top of the caret's line, and y points up. Going down subtracts 1.5 line
  // heights and going up adds 0.5, which both hit the middle of the neighbouring line.
  return text.CharacterAt(text.CaretAt(caret) - Vector2(0, lineHeight * (float(by) + 0.5f)));
}

void TextInput::TakeKeys() {
  const bool control = Input::IsDown(KeyCode::LeftControl) || Input::IsDown(KeyCode::RightControl);
  if (control && Input::WasPressed(KeyCode::V)) return Insert(Device::Clipboard());
  if (control && Input::WasPressed(KeyCode::A)) MarkAll();
  // Text that arrives while Control is held is ignored, so a shortcut does not also type its
  // letter.
  if (!Input::TypedText().empty() && !control) Insert(Input::TypedText());
  if (WasPressed(KeyCode::Backspace)) Erase(caret - 1, caret);
  if (WasPressed(KeyCode::Delete)) Erase(caret, caret + 1);
  if (WasPressed(KeyCode::LeftArrow)) SetCaret(caret - 1);
  if (WasPressed(KeyCode::RightArrow)) SetCaret(caret + 1);
  Label* const page = manyLines ? FindLabel("Text") : nullptr;
  if (page && WasPressed(KeyCode::UpArrow)) SetCaret(PlaceInLineBeside(*page, caret, -1));
  if (page && WasPressed(KeyCode::DownArrow)) SetCaret(PlaceInLineBeside(*page, caret, 1));
  if (WasPressed(KeyCode::Home)) SetCaret(0);
  if (WasPressed(KeyCode::End)) SetCaret(std::numeric_limits<int>::max());
  if (!Input::WasPressed(KeyCode::Return) && !Input::WasPressed(KeyCode::KeypadEnter)) return;
  // Goes through `Insert`, so the limit and the character checks apply to line breaks too.
  if (manyLines) return Insert("\n");
  // After submitting, a tap raises `onTap` again, until the player types.
  isBeingTyped = false;
  onSubmit.Raise(this);
}

void TextInput::Show() {
  if (!gameObject) return;
  if (Label* text = FindLabel("Text")) {
    std::string bullets;
    // One bullet per character, not per byte, so `caret` means the same place in the masked text.
    for (std::size_t i = FromUtf8(written).size(); masked && i > 0; --i) bullets += "•";
    text->SetText(masked ? bullets : written);
  }
  if (Label* hint = FindLabel("Hint")) {
    hint->SetText(placeholder);
    hint->gameObject->SetActive(written.empty());
  }
  if (auto* face = Frame()->Find<ControlFace>()) {
    // An error takes precedence over the look of a selected field.
    face->Show(wrong ? ControlLook::Pressed : IsSelected() ? ControlLook::On : ControlLook::Normal);
  }
}

void TextInput::ShowCount() {
  const GameObject* object = Frame()->FindByName("Count");
  auto* count = object ? object->Find<Label>() : nullptr;
  if (!count) return;
  const bool hasRoom = manyLines || !written.empty();  // in a single line the hint takes this place
  count->gameObject->SetActive(limit > 0 && hasRoom);
  count->SetText(Format("{0}/{1}", {CharacterCount(written), limit}));
}

// Scrolls no further than the text reaches, so that the rest comes back into view after deleting.
void TextInput::Slide(Label& line, float caretAt) {
  const auto* around = line.gameObject->Parent()->Find<Widget>();
  const Placing* placing = around->FindPlacing();
  const float room = std::max(float(around->Width()) - (placing ? placing->left + placing->right : 0), 1.0f);
  // How far the line is shifted to the left of the place that the layout gave it.
  const float slid = line.Place().x - line.gameObject->transform.LocalPosition().x;
  const float end = line.Shown().CaretAt(std::numeric_limits<int>::max()).x;  // including trailing spaces
  const float longest = std::max(end - room, 0.0f);
  // The inner clamp moves the line just enough to show the caret, the outer one stops at the end
  // of the text. With room for 100, a text of 250 and the caret at 180, a line at 0 slides to 80.
  // If the text shrinks to 120, it slides back to 20.
  const float wanted = std::clamp(std::clamp(slid, caretAt - room, caretAt), 0.0f, longest);
  if (wanted != slid) line.MoveFromPlace({-wanted, 0});
}

void TextInput::PlaceCaret(Widget& mark, Label& text) {
  // Visible for the first 0.55 of each second since `shownAt`, so it shows at once after a move.
  // Over a marked text it is steady and translucent.
  mark.SetAlpha(isAllMarked ? 0.3f : std::fmod(Clock::UnscaledTime() - shownAt, 1.0) < 0.55 ? 1 : 0);
  Placing& placing = mark.MakePlacing();
  placing.byCode = true;
  // While all is marked, the caret is as wide as the text.
  if (!caretWidth) caretWidth = int(placing.width.value);  // the text may not have a layout yet
  mark.SetWidth(isAllMarked ? int(text.PrintedSize().x) : caretWidth);

  const Vector2 topLeft(text.LocalRect().min.x, text.TopOfText());
  Vector2 place = Vector2(text.gameObject->transform.LocalPosition()) + topLeft + text.Shown().CaretAt(caret);
  // The mark is placed by its middle, and the caret is at the end of the text. With a text 80
  // wide, the middle moves from 80 to 40 and the mark covers 0 to 80.
  if (isAllMarked) place.x -= float(mark.Width()) / 2;
  const float lineHeight = text.PrintedSize().y / float(std::max(text.LineCount(), 1));
  mark.gameObject->transform.SetLocalPosition({place.x, place.y - lineHeight / 2, 0});

  // Scrolls to the caret only when it has moved, so that the player can look elsewhere.
  if (caretSeenAt == place) return;
  caretSeenAt = place;
  if (auto* list = gameObject->FindInParents<ScrollView>()) list->Reveal(mark.gameObject);
}

void TextInput::Update() {
  // The request is used up even if another field has the focus, so it does not take effect later.
  if (std::exchange(wantsFocus, false) && !Selected()) {
    Select();
    if (wrong && masked) MarkAll();  // hidden text is easier to retype than to correct
  }
  ShowCount();
  GameObject* const mark = gameObject->FindByName("Caret");
  Label* const text = FindLabel("Text");
  if (!mark || !text) return;
  const bool on = IsSelected();
  // Comes before `PlaceCaret`, which reads the position of the label.
  if (!manyLines) Slide(*text, on ? text->Shown().CaretAt(caret).x : 0);  // without the keyboard it shows its beginning
  if (mark->IsActive() != on) mark->SetActive(on);
  if (on) {
    PlaceCaret(*mark->Find<Widget>(), *text);
  } else {
    // Makes the next selection scroll to the caret even if it is at the same place.
    caretSeenAt.reset();
  }
}
