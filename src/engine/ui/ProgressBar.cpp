#include "engine/ui/ProgressBar.h"

void ProgressBar::SetValue(float to) {
  const float before = value;
  SetQuietly(to);
  if (value != before) onChange.Raise(this);
}
void ProgressBar::SetQuietly(float to) {
  value = to > 0 ? std::min(to, 1.0f) : 0;  // and nothing for what is no number
  Show();
}
void ProgressBar::Show() {}
