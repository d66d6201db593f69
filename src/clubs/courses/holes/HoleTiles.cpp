/*
 * Fills the hole tiles and the numbered slots that hold them. A slot keeps one entry and shows or
 * hides it, with UpdateEntry() switching between the hole and the empty look. ShowLifted() borrows
 * the empty look during a drag without changing the data, until the next UpdateEntry() sets it
 * right.
 */
#include "clubs/courses/holes/HoleTiles.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/touch/Collider.h"

// ---- Hole
void CC_HoleEntry::InitEntry(const Slot& shown) {
  // Stored before the early return below, since dragging and the marks for used holes read it even
  // if the course has no config.
  slot = shown;
  nameLabel->SetText(slot.courseName);
  holeLabel->SetText(StringTable::GetExpandedString("Generic.Hole") + " " + ToText(slot.hole.holeNum));
  parLabel->SetText(StringTable::GetFormattedString("CC.CustomCourses.VariablePar", ToText(slot.hole.par)));
  const auto* course = CourseConfig::Instance().FindByCourseId(slot.courseCode);
  if (!course) return DebugUtils::LogError("Null course");
  const std::string icon = "courses/icons/course_icon_" + ToLower(course->courseId) + std::string(Bundle::ending);
  ImageLoader::Load(this, MediaProvider::GetTabletMediaBundleUrl(icon), courseLogoTexture);
}
void CC_HoleEntry::ShowInUse(bool isInUse) {
  if (inUseParent) inUseParent->SetActive(isInUse);
}
void CC_HoleEntry::UpdateDraggingGraphics() {
  if (numberParent) numberParent->SetActive(false);
}
void CC_HoleEntry::PlaySound() const {
  if (auto* sound = gameObject->Find<SoundSource>()) sound->Play();
}
// Tiles are destroyed when another real course is chosen, perhaps while their icon is still
// loading.
void CC_HoleEntry::Destroyed() { ImageLoader::Remove(this); }

// ---- Slot
void CC_EmptyHoleSlot::Init(std::size_t ofIndex) {
  index = ofIndex;
  gameObject->name = "Target " + ToText(int(index), "D3");
  // The index counts from 0 and the label from 1, so slot 0 shows 1 and slot 17 shows 18.
  for (Label* number : holeNumLabels) number->SetText(ToText(int(index) + 1));
}
void CC_EmptyHoleSlot::UpdateEntry(const std::optional<CC_HoleEntry::Slot>& hole) {
  emptyHoleSlotObj->SetActive(!hole);
  entry->gameObject->SetActive(hole.has_value());
  if (auto* collider = gameObject->Find<Collider>()) collider->SetEnabled(!hole);
  // Takes back the transparency from ShowLifted(), or a hole dropped outside the slots would stay
  // invisible.
  entry->gameObject->Find<Widget>()->SetAlpha(1);
  entry->gameObject->name = hole ? ToText(hole->hole.holeNum, "D3") : "0099ZZ";
  if (hole) entry->InitEntry(*hole);
}
void CC_EmptyHoleSlot::ShowLifted() {
  emptyHoleSlotObj->SetActive(true);
  // Transparent and not inactive, so that the object being dragged stays active until the release.
  entry->gameObject->Find<Widget>()->SetAlpha(0);
}
