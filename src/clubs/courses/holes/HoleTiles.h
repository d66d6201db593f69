#pragma once
#include "clubs/courses/CountryClubCreateCourseData.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/DragItem.h"
#include "engine/ui/templates/TemplateParts.h"

// A hole that the player can drag, from a real course or from a slot of the custom course.
class CC_HoleEntry final : public TemplateParts {
 public:
  using Slot = CountryClubCreateCourseData::Slot;

  void InitEntry(const Slot& shown);
  void ShowInUse(bool isInUse);   // already on the custom course
  void UpdateDraggingGraphics();  // hides the slot number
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

// A slot of the custom course. Holes can only be dropped on empty slots.
class CC_EmptyHoleSlot final : public TemplateParts {
 public:
  void Init(std::size_t ofIndex);
  void UpdateEntry(const std::optional<CC_HoleEntry::Slot>& hole);
  void ShowLifted();  // looks empty while its hole is dragged
  bool IsEmpty() const { return !entry->gameObject->IsActive(); }

  std::size_t index = 0;
  Part<CC_HoleEntry> entry{this, "entry"};
  Part<Button> removeButton{this, "removeButton"};

 private:
  PartList<Label> holeNumLabels{this, "holeNumLabels"};  // the slot number
  Part<GameObject> emptyHoleSlotObj{this, "emptyHoleSlotObj"};
};
