#include "chance/Fingers.h"

#include "app/start/FrontEndCommand.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/commands/BaseCommand.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/BasePanel.h"
#include "ui/dialogs/ConfirmPanel.h"

namespace {
template <class T>
bool Takes(const GameObject& object) {
  const T* control = object.Find<T>();
  return control && control->IsEnabled();
}
bool IsButton(const GameObject& object) {
  const auto* events = object.Find<PointerEvents>();
  return Takes<Button>(object) || Takes<Toggle>(object) || Takes<TextInput>(object) || (events && events->onClick);
}
std::vector<GameObject*> Candidates() {
  std::vector<GameObject*> found;
  for (const Collider* collider : Collider::All()) {
    if (collider->IsActiveAndEnabled() && IsButton(*collider->gameObject)) found.push_back(collider->gameObject);
  }
  return found;
}
}  // namespace

std::string Fingers::PlaceOf(const GameObject* object) {
  if (!object) return "nothing";
  const auto* panel = object->FindInParents<BasePanel>();
  return object->name + (panel ? " of " + ClassName(*panel) : "");
}

std::string Fingers::FaceAt(const Vector2& pixel) {
  const GameObject* object = UiInput::At(pixel);
  const auto* button = object ? object->Find<Button>() : nullptr;
  if (!object || !IsButton(*object) || (button && !button->IsEnabled())) return {};
  std::string face = PlaceOf(object);
  for (const Label* label : object->FindAllInChildren<Label>()) face += " \"" + label->Text() + '"';
  return face;
}

Vector2 Fingers::PixelOf(const GameObject& object) {
  const Collider* collider = object.Find<Collider>();
  const UiCamera* camera = UiCamera::FindForLayer(object.layer);
  if (!collider || !camera) return {-1, -1};
  return Vector2(camera->WorldToScreen(object.transform.TransformPoint(Vector3(collider->Area().Center(), 0))));
}

bool Fingers::IsInReach(const GameObject* object) {
  return object && object->IsActiveInTree() && !object->IsMarked() && UiInput::At(PixelOf(*object)) == object;
}

std::vector<GameObject*> Fingers::Buttons() {
  auto buttons = Candidates();
  std::erase_if(buttons, [](const GameObject* button) { return !IsInReach(button); });
  return buttons;
}

GameObject* Fingers::AnyButton(std::mt19937& chance) {
  auto buttons = Candidates();
  while (!buttons.empty()) {
    std::swap(buttons[chance() % buttons.size()], buttons.back());
    if (IsInReach(buttons.back())) return buttons.back();
    buttons.pop_back();
  }
  return nullptr;
}

bool Fingers::CanQuit() {
  const GameObject& root = *World::Now().Root();
  const auto* dialog = root.FindInChildren<ConfirmPanel>();
  if (!dialog || dialog->gameObject->IsMarked()) return false;
  return root.FindInChildren<QuitApplicationCommand>() || root.FindInChildren<FrontEndCommand>();
}

std::optional<std::pair<Vector2, Vector2>> Fingers::AnyWayToScroll(std::mt19937& chance) {
  const auto listOf = [](const GameObject* button) { return button->FindInParents<ScrollView>(); };
  auto hidden = Candidates();
  std::erase_if(hidden, [&](const GameObject* button) { return !listOf(button) || IsInReach(button); });
  if (hidden.empty()) return std::nullopt;
  const GameObject& button = *hidden[chance() % hidden.size()];
  const UiPanel& view = *listOf(&button)->Panel();
  const Vector3 middle(Vector2(view.FinalClipRegion()), 0);
  const UiCamera* camera = UiCamera::FindForLayer(button.layer);
  const Vector2 from(camera->WorldToScreen(view.gameObject->transform.TransformPoint(middle)));
  return std::pair(from, from + from - PixelOf(button));
}

std::string Fingers::Screen() {
  std::string screen;
  for (const BaseCommand* command : BaseCommand::Root()->FindAllInChildren<BaseCommand>()) {
    if (command->IsRunning()) screen += ClassName(*command) + ' ';
  }
  screen += '|';
  for (const BasePanel* panel : World::Now().Root()->FindAllInChildren<BasePanel>()) {
    screen += ' ' + ClassName(*panel);
  }
  return screen;
}
