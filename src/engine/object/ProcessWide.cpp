#include "engine/object/ProcessWide.h"

std::vector<ProcessWideState*>& ProcessWideState::All() {
  static auto* all = new std::vector<ProcessWideState*>;  // never destroyed: statics of other files still use it
  return *all;
}
ProcessWideState::ProcessWideState() { All().push_back(this); }
void ProcessWideState::ResetAll() {
  for (ProcessWideState* state : All()) state->Reset();
}
