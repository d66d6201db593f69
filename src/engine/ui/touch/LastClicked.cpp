#include "engine/ui/touch/LastClicked.h"

#include "engine/object/ProcessWide.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"

namespace {
ProcessWide<std::string> last;

// A "Buy" that follows another screen's is news, a cross isn't. What covers the screen to be tapped away has no face.
std::string FaceOf(const GameObject& object) {
  std::string text;
  for (const Label* label : object.FindAllInChildren<Label>()) text += label->Text();
  if (!text.empty()) return UiRoot::ScreenOf(&object)->name + ' ' + text;
  return object.Find<Button>() || object.Find<Toggle>() ? object.name : "";
}
}  // namespace

void LastClicked::Keep(const GameObject& object) {
  if (std::string face = FaceOf(object); !face.empty()) *last = std::move(face);
}

bool LastClicked::IsUnread(const GameObject& object) {
  const std::string face = FaceOf(object);
  return !face.empty() && face != *last;
}
