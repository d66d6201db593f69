/*
 * Keeps a limited fraction and shows it by anchoring the right side of the fill there.
 */
#include "engine/ui/controls/ProgressBar.h"

void ProgressBar::SetValue(float to) {
  const float before = value;
  SetQuietly(to);
  // Compared after limiting, so going from 1 to 1.5 raises nothing.
  if (value != before) onChange.Raise(this);
}
void ProgressBar::SetQuietly(float to) {
  value = to > 0 ? std::min(to, 1.0f) : 0;  // also 0 for NaN
  Show();
}

Widget* ProgressBar::FindPiece(std::string_view name) const {
  const GameObject* piece = gameObject->FindByName(name);
  return piece ? piece->Find<Widget>() : nullptr;
}
void ProgressBar::Show() {
  if (Widget* fill = FindPiece("Fill")) {
    fill->SetAnchor(Side::Left, {.relative = 0});
    fill->SetAnchor(Side::Right, {.relative = value});
    fill->gameObject->SetActive(value > 0);
  }
}
