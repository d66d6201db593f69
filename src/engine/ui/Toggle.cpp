/*
 * Keeps a list of the process's toggles, through which one that goes on finds the group's previous
 * one and switches it off.
 */
#include "engine/ui/Toggle.h"

#include "engine/object/ProcessWide.h"

namespace {
ProcessWide<std::vector<Toggle*>> all;
ProcessWide<Weak<Toggle>> reporting;
}  // namespace

void Toggle::Created() {
  all->push_back(this);
  value = startsOn;
}
void Toggle::Destroyed() { std::erase(*all, this); }

Toggle* Toggle::Reporting() { return *reporting; }
Toggle* Toggle::FindOn(int group) {
  for (Toggle* toggle : *all) {
    if (toggle->group == group && toggle->value) return toggle;
  }
  return nullptr;
}

void Toggle::Set(bool to, Notify notify) {
  if (to == value) return;
  // Looked up before the value changes, or the search could find this toggle itself.
  Toggle* const before = to && group ? FindOn(group) : nullptr;
  value = to;
  if (before) before->Set(false, notify);  // the one that goes off reports first
  Show();
  if (notify == Notify::No) return;
  // A listener may set another toggle, so the outer one is put back afterwards.
  const Weak<Toggle> outer = std::exchange(*reporting, this);
  onChange.Raise(this);
  *reporting = outer;
}
void Toggle::Show() {}
