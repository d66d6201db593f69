#include "engine/ui/Button.h"

void Button::SetEnabled(bool on) {
  Component::SetEnabled(on);
  SetState(on ? State::Normal : State::Disabled);
}
void Button::SetState(State state, bool /*instant*/) { shown = state; }
void Button::SetStateColor(State state, const ::Color& color) { colors[std::size_t(state)] = color; }
