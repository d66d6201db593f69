/*
 * Opens a list of rows below a button and keeps the text of the row that was clicked. `Open`
 * copies one row per item from a template found further up the tree, and `rows` doubles as the
 * open state. A click on a row closes the list before it sets the value, so `onChange` handlers
 * see a closed list.
 */
#include "engine/ui/controls/PopupList.h"

#include "engine/input/Input.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Arrangement.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

void PopupList::Created() {
  PointerEvents::Of(gameObject)->onClick.Add(this, &PopupList::OnClick);
  Close();
}

void PopupList::SetItems(std::vector<std::string> to) {
  Close();
  items = std::move(to);
}
void PopupList::SetValue(std::string to) {
  if (to == value) return;
  value = std::move(to);
  GameObject* text = gameObject->FindByName("Text");
  if (auto* label = text ? text->Find<Label>() : nullptr) label->SetText(value);
  onChange.Raise(this);
}

bool PopupList::IsOpen() const { return !rows.empty(); }
void PopupList::OnClick(GameObject* /*object*/) {
  if (IsOpen()) {
    Close();
  } else {
    Open();
  }
}

// Searches upwards, because a panel's templates are kept together, outside the list.
const GameObject* PopupList::FindItemTemplate() const {
  for (GameObject* above = gameObject; above; above = above->Parent()) {
    const auto found = FindFields(above, "popupItem");
    if (!found.empty()) return found.front();
  }
  return nullptr;
}

void PopupList::Open() {
  GameObject* const list = List();
  const GameObject* const original = FindItemTemplate();
  const auto* arrangement = list ? list->FindInChildren<Arrangement>(GameObject::Search::All) : nullptr;
  if (IsOpen() || !arrangement || !original) return;
  list->SetActive(true);
  for (const std::string& item : items) {
    const auto row = Template::Copy(original, arrangement->gameObject);
    row->name = item;
    if (auto* label = row->FindInChildren<Label>()) label->SetText(item);
    // Marks the current choice without notifying, because filling the list is not a choice by the
    // player.
    if (auto* toggle = row->Find<Toggle>()) toggle->Set(item == value, Toggle::Notify::No);
    PointerEvents::Of(row)->onClick.Add(this, &PopupList::OnChosen);
    rows.push_back(row);
  }
  ShowChosen();
}

// Scrolls to the chosen item, wherever the list was scrolled to before.
void PopupList::ShowChosen() {
  auto* const scroll = List()->FindInChildren<ScrollView>();
  if (!scroll) return;
  scroll->Panel()->Refresh();  // so that the end of the list is known
  scroll->ResetPosition();
  const auto chosen = std::ranges::find(items, value);
  if (chosen == items.begin() || chosen == items.end()) return;
  // The third of five items gives 2 / 4 = 0.5. The return above also keeps a single item from
  // dividing by zero.
  scroll->SetDragAmount(0, float(chosen - items.begin()) / float(items.size() - 1));
}
void PopupList::Close() {
  // `rows` is emptied before the first row is destroyed, so `IsOpen` is already false by then.
  for (const auto& row : std::exchange(rows, {})) row->Destroy();
  if (GameObject* list = List()) list->SetActive(false);
}
void PopupList::OnChosen(GameObject* row) {
  // Copied first, because `Close` destroys the row that owns the name.
  const std::string chosen = row->name;
  Close();
  SetValue(chosen);
}

// Closes the list at a press anywhere else.
void PopupList::Update() {
  if (!IsOpen()) return;
  for (const Touch& touch : Input::Touches()) {
    if (touch.phase != Touch::Phase::Began) continue;
    // The rows lie below this object, so a press on them or on the button counts as inside. The
    // button's own click then still finds the list open and closes it.
    const GameObject* at = UiInput::At(touch.position);
    while (at && at != gameObject) at = at->Parent();
    if (!at) return Close();
  }
}
