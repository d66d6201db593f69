#pragma once
#include "clubs/courses/CountryClubCreateCourseData.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/DragItem.h"
#include "engine/ui/templates/TemplateParts.h"

// A hole that the player can drag: one of a real course, or one that has its place on the club's.
class CC_HoleEntry final : public TemplateParts {
 public:
  using Slot = CountryClubCreateCourseData::Slot;

  void InitEntry(const Slot& shown);
  void ShowInUse(bool isInUse);   // it stands on the club's course already
  void UpdateDraggingGraphics();  // on its way it has no place
  void PlaySound() const;
  DragItem* Item() const { return gameObject->Find<DragItem>(); }

  Slot slot;
  Part<Widget> grip{this, "grip", Optional};

 private:
  void Destroyed() override;

  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> holeLabel{this, "holeLabel"};
  Part<Label> parLabel{this, "parLabel"};
  Part<GUIStreamedTexture> courseLogoTexture{this, "courseLogoTexture"};
  Part<GameObject> inUseParent{this, "inUseParent", Optional};
  Part<GameObject> numberParent{this, "numberParent", Optional};
};

// A place of the club's course. Only an empty one takes a hole.
class CC_EmptyHoleSlot final : public TemplateParts {
 public:
  void Init(std::size_t ofIndex);
  void UpdateEntry(const std::optional<CC_HoleEntry::Slot>& hole);
  void ShowLifted();  // its hole goes with the finger, and keeps the place until it has another
  bool IsEmpty() const { return !entry->gameObject->IsActive(); }

  std::size_t index = 0;
  Part<CC_HoleEntry> entry{this, "entry"};
  Part<Button> removeButton{this, "removeButton"};

 private:
  PartList<Label> holeNumLabels{this, "holeNumLabels"};  // its number, empty or not
  Part<GameObject> emptyHoleSlotObj{this, "emptyHoleSlotObj"};
};
