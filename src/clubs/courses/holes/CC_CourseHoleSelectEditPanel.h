#pragma once
#include <memory>

#include "clubs/courses/holes/DragDropSlotUpdater.h"
#include "clubs/courses/holes/HoleTiles.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Shows the holes of a real course on the left and the slots of the custom course on the right. Dragging a hole into a
// slot changes the custom course at once.
class CC_CourseHoleSelectEditPanel final : public BasePanel {
 public:
  void Init(const std::shared_ptr<CountryClubCreateCourseData>& shown);
  void UpdateCourse(const RealCourse& source);
  Ref<ClickListener> CreateClickListener() const;
  void RemoveHole(const GameObject* removeButton);  // anything else is ignored

  Part<Button> realCourseSelectButton{this, "realCourseSelectButton"};
  Part<Button> continueButton{this, "continueButton"};
  Part<Button> infoButton{this, "infoButton"};

 private:
  void Created() override;
  void Update() override;
  void ApplicationFocused(bool focused) override;
  void ApplicationPaused(bool paused) override;
  void StopDragging();

  void PrepareDrag(CC_HoleEntry* tile);
  void Place(const CC_HoleEntry::Slot& hole, GameObject* under);
  void ShowPlaces();
  void OnDragSlot();

  Part<GameObject> sourceHoleParent{this, "sourceHoleParent"};
  Part<ScrollView> sourceScrollView{this, "sourceScrollView"};
  Part<GameObject> noCourseParent{this, "noCourseParent"};
  Part<GameObject> targetHoleParent{this, "targetHoleParent"};
  Part<ScrollView> targetScrollView{this, "targetScrollView"};
  Part<Label> realCourseNameLabel{this, "realCourseNameLabel"};
  Part<Label> customCourseNameLabel{this, "customCourseNameLabel"};
  Part<Label> parLabel{this, "parLabel"};
  Part<CC_HoleEntry> holeEntryPrefab{this, "holeEntryPrefab"};
  Part<CC_EmptyHoleSlot> emptyTargetSlotPrefab{this, "emptyTargetSlotPrefab"};
  Part<DragDropSlotUpdater> slotUpdater{this, "slotUpdater"};
  Value<float> pressAndHoldDelay{this, "pressAndHoldDelay", 0.5F};  // seconds before a placed hole can be dragged

  std::shared_ptr<CountryClubCreateCourseData> course;
  std::vector<Ref<CC_HoleEntry>> sourceEntries;
  std::vector<Ref<CC_EmptyHoleSlot>> targetSlots;
  std::optional<float> dragScroll;  // finger position over the slots: 0 at the lower edge, 1 at the upper
};

Ref<CC_CourseHoleSelectEditPanel> CreateCC_CourseHoleSelectEditPanel();
