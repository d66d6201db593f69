#include "engine/ui/controls/ControlFace.h"

#include <limits>

#include "engine/ui/Sprite.h"

void ControlFace::SetLook(const ControlLook& to) {
  look = to;
  group = std::numeric_limits<int>::min();  // so that no `PlayTween` includes it
  Show(state, true);
}

void ControlFace::AddText(Widget* text) {
  text->SetColor(shown.text);
  texts.emplace_back(text);
}

void ControlFace::Show(State to, bool instant) {
  if (to == state && !instant) return;
  from = shown;
  pressFrom = pressShown;
  state = to;
  ease = to == State::Pressed ? Ease::Linear : Ease::CubicOut;
  Restart(instant ? 0 : to == State::Pressed ? 0.06f : 0.12f);
  Start();
}

void ControlFace::Step(float eased, bool finished) {
  const ControlLook::Face& to = look.faces[state];
  const float press = state == State::Pressed ? look.press : 0;
  if (finished) return Apply(to, press);
  Apply({Mix(from.box, to.box, eased), Mix(from.text, to.text, eased)}, glm::mix(pressFrom, press, eased));
}

void ControlFace::Apply(const ControlLook::Face& face, float press) {
  if (auto* sprite = gameObject->Find<Sprite>()) sprite->SetBox(face.box);
  for (Widget* text : texts) {
    const bool painted = text && text->Color().WithAlpha(1) != shown.text.WithAlpha(1);  // code has set its colour
    if (text && !painted) text->SetColor(face.text.WithAlpha(text->Alpha()));
  }
  if (auto* widget = gameObject->Find<Widget>(); widget && press != pressShown) {
    widget->drawnAside = {0, -press};
    widget->MarkChanged();
  }
  shown = face;
  pressShown = press;
}

void ControlFace::ShowFocus(bool on) {
  const Color azure = Theme::Now().FindColor("focus").value_or(colors::White);
  if (auto* sprite = gameObject->Find<Sprite>()) sprite->SetRing(on ? 4 : 0, azure);
}

void ControlFace::SetStateColor(State of, const Color& color) {
  look.faces[of].box.fill = color;
  if (of == state) Show(state, true);
}
