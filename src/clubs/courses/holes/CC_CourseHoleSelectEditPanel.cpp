/*
 * Lets the player fill the slots of a custom course by dragging hole tiles into them. The shared
 * course data leads: each change goes there first, and ShowPlaces() then redraws slots, tiles, par
 * and the continue button from it. Init() must come first, as it sets the course and creates the
 * slots; UpdateCourse() can follow for each real course that is chosen. Source tiles and placed
 * holes get the same drag handling from PrepareDrag(), and a release ends in Place(). During a
 * drag, OnDragSlot() stores the finger's position and Update() scrolls by it.
 */
#include "clubs/courses/holes/CC_CourseHoleSelectEditPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/object/Clock.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/UiInput.h"

PANEL(CreateCC_CourseHoleSelectEditPanel, CC_CourseHoleSelectEditPanel, "CountryClubs/CCCustomCourseDragAndDropPanel",
      BaseWidth)

void CC_CourseHoleSelectEditPanel::Created() {
  slotUpdater->onDragSlot.Add(this, [this](GameObject*, Vector2) { OnDragSlot(); });
}

void CC_CourseHoleSelectEditPanel::Init(const std::shared_ptr<CountryClubCreateCourseData>& shown) {
  course = shown;
  customCourseNameLabel->SetText(course->course.name);
  realCourseNameLabel->SetText(StringTable::GetExpandedString("CourseSelection.SelectCourse"));
  for (std::size_t i = 0; i < course->CountSlots(); ++i) {
    const auto slot = Instantiate(emptyTargetSlotPrefab, targetHoleParent);
    slot->Init(i);
    slot->entry->Item()->holdSeconds = *pressAndHoldDelay;
    PrepareDrag(slot->entry);
    // Lifting a placed hole only makes its slot look empty; the course itself changes on the drop.
    slot->entry->Item()->onDragStart.Add(slot, [slot = &*slot](DragItem*) { slot->ShowLifted(); });
    targetSlots.push_back(slot);
  }
  ShowPlaces();
  StartRoutine(RepositionScrollView(targetScrollView, {0, 0}));
}

void CC_CourseHoleSelectEditPanel::UpdateCourse(const RealCourse& source) {
  // The source tiles are replaced on each call, while the target slots from Init() stay and keep
  // their holes.
  for (const auto& tile : sourceEntries) tile->gameObject->Destroy();
  sourceEntries.clear();
  for (const RealHole& hole : source.holes) {
    const auto tile = Instantiate(holeEntryPrefab, sourceHoleParent);
    tile->gameObject->name = "Source " + ToText(int(sourceEntries.size()), "D3");
    tile->InitEntry({hole, source.courseCode, source.courseName});
    tile->Item()->grip = tile->grip;
    PrepareDrag(tile);
    sourceEntries.push_back(tile);
  }
  realCourseNameLabel->SetText(source.courseName);
  noCourseParent->SetActive(false);
  ShowPlaces();
  StartRoutine(RepositionScrollView(sourceScrollView, {0, 0}));
}

void CC_CourseHoleSelectEditPanel::ShowPlaces() {
  for (const auto& slot : targetSlots) slot->UpdateEntry(course->holes[slot->index]);
  // A used hole stays in the source list and is only marked, so the mark goes away once the hole
  // is removed from the course.
  for (const auto& tile : sourceEntries) tile->ShowInUse(course->IsHoleOnCourse(tile->slot.hole.holeGuid));
  parLabel->SetText(StringTable::GetFormattedString("CC.CustomCourses.VariablePar", ToText(course->Par())));
  continueButton->SetEnabled(course->IsCompleteCourse());
}

Ref<ClickListener> CC_CourseHoleSelectEditPanel::CreateClickListener() const {
  const auto clicks = ListenTo(realCourseSelectButton, continueButton, infoButton);
  for (const auto& slot : targetSlots) clicks->Attach(static_cast<Button*>(slot->removeButton));
  return clicks;
}

void CC_CourseHoleSelectEditPanel::RemoveHole(const GameObject* removeButton) {
  for (const auto& slot : targetSlots) {
    if (slot->removeButton->gameObject == removeButton) course->RemoveHoleFromCourse(slot->entry->slot.hole.holeGuid);
  }
  ShowPlaces();
}

// ---- Dragging
// The tile stays where it is, and a copy follows the finger.
void CC_CourseHoleSelectEditPanel::PrepareDrag(CC_HoleEntry* tile) {
  // The mark set on the tile here is provisional: the release leads to ShowPlaces(), which clears
  // it again if the hole wasn't placed.
  tile->Item()->onCopy.Add(this, [tile](DragItem*, GameObject* copy) {
    auto* shown = PartOf<CC_HoleEntry>(copy);
    shown->InitEntry(tile->slot);
    shown->UpdateDraggingGraphics();
    tile->ShowInUse(true);
    tile->PlaySound();
  });
  tile->Item()->onRelease.Add(this, [this, tile](DragItem*, GameObject* under) { Place(tile->slot, under); });
}

// Only a drop on an empty slot changes the course. After any other drop ShowPlaces() restores the
// look from the unchanged data, so a lifted hole reappears in its slot. A hole dragged from one
// slot to another is moved, as UpdateSlot() takes it out of its old place first.
void CC_CourseHoleSelectEditPanel::Place(const CC_HoleEntry::Slot& hole, GameObject* under) {
  dragScroll.reset();
  const auto* slot = under ? under->Find<CC_EmptyHoleSlot>() : nullptr;
  if (slot && slot->IsEmpty()) {
    course->UpdateSlot(slot->index, hole);
    slot->entry->PlaySound();
  }
  ShowPlaces();
}

// Both gaining and losing the focus end a running drag.
void CC_CourseHoleSelectEditPanel::ApplicationFocused(bool /*focused*/) { StopDragging(); }
void CC_CourseHoleSelectEditPanel::ApplicationPaused(bool /*paused*/) { StopDragging(); }
void CC_CourseHoleSelectEditPanel::StopDragging() {
  UiInput::StopDrag();
  dragScroll.reset();
  // There is no course to show before Init().
  if (course) ShowPlaces();
}

void CC_CourseHoleSelectEditPanel::OnDragSlot() {
  const auto corners = targetScrollView->Panel()->gameObject->Find<Widget>()->WorldCorners();
  const UiCamera* camera = UiRoot::Above(gameObject)->Camera();
  // Corner 0 serves as the lower left and corner 2 as the upper right, in the same screen
  // coordinates as the finger.
  const Vector2 low(camera->WorldToScreen(corners[0])), high(camera->WorldToScreen(corners[2]));
  const Vector2 finger = UiInput::LastPosition();
  const bool isInside = finger.x >= low.x && finger.x <= high.x && finger.y >= low.y && finger.y <= high.y;
  // With edges at 200 and 1000, a finger at 240 gives 40 / 800 = 0.05. Outside the view the value
  // is cleared, which stops the scrolling.
  dragScroll = isInside ? std::optional((finger.y - low.y) / (high.y - low.y)) : std::nullopt;
}

// Scrolls the slots while the finger is near their upper or lower edge, faster towards the edge.
void CC_CourseHoleSelectEditPanel::Update() {
  constexpr float edge = 0.1F, notchesPerSecond = 40;
  if (!dragScroll || !UiInput::IsDragging()) return;
  // Zero between 0.1 and 0.9, negative below and positive above. A position of 0.05 gives -0.05,
  // or 2 notches per second downwards in sign, and the very edge gives 0.1, or 4 per second.
  const float beyond = *dragScroll < edge ? *dragScroll - edge : std::max(*dragScroll - (1 - edge), 0.0F);
  // Scaling by the frame time makes the speed independent of the frame rate.
  if (beyond != 0) targetScrollView->Turn(beyond * notchesPerSecond * float(Clock::UnscaledDeltaTime()));
}
