#include "engine/ui/controls/Button.h"

#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/touch/Collider.h"

static ControlFace::State FaceOf(Button::State state) { return ControlFace::State(int(state)); }

void Button::Created() {
  if (!gameObject->Find<Collider>()) gameObject->Add<Collider>();
}

void Button::SetEnabled(bool on) {
  Component::SetEnabled(on);
  SetState(on ? State::Normal : State::Disabled);
}
void Button::SetState(State state, bool instant) {
  shown = state;
  if (auto* face = gameObject->Find<ControlFace>()) face->Show(FaceOf(state), instant);
}
Color Button::StateColor(State state) const {
  const auto* face = gameObject->Find<ControlFace>();
  return face ? face->StateColor(FaceOf(state)) : ::Color();
}
void Button::SetStateColor(State state, const ::Color& color) {
  if (auto* face = gameObject->Find<ControlFace>()) face->SetStateColor(FaceOf(state), color);
}
