#include "engine/object/ProcessWide.h"

#include <vector>

namespace {
struct Made {
  void* state;
  void (*reset)(void* state);
};
}  // namespace

static std::vector<Made>& AllMade() {
  static auto* all = new std::vector<Made>;  // never destroyed: statics of other files still use it
  return *all;
}
void ProcessWideState::NoteMade(void* state, void (*reset)(void* state)) { AllMade().push_back({state, reset}); }
void ProcessWideState::ResetAll() {
  // A destructor may use another state and so create it again, at the end of the list.
  for (std::size_t i = 0; i < AllMade().size(); ++i) {
    const Made made = AllMade()[i];
    made.reset(made.state);
  }
  AllMade().clear();
}
