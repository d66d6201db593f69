#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "tutorial/covers/FTECoverPanel.h"

class ApparelInventoryItemEnttry;
class ApparelInventoryPanel;

// Leads through wearing and upgrading a first piece of apparel. The wardrobe tells it of every step that was made.
class FTEApparelCommand final : public TypedBaseCommand<FTEApparelCommand> {
 public:
  static Ref<FTEApparelCommand> Create(BaseCommand* parent, ApparelInventoryPanel* panel);
  void AdvanceFte();
  void HoldPresses();  // until the next step, while the server thinks
  void EndFte();       // once all steps were shown
  void PassOver();     // the rest can't be done: only the way back is left

 private:
  enum class Step { Tab, Item, Equip, Upgrade, BackOut, Done };

  void OnRun() override;
  const ApparelInventoryItemEnttry* FindNewShirt() const;
  Routine ShowNextStep();
  Routine PointAtCard(const char* text);
  void Show(GameObject* target, FTECoverPanel::BubblePrefab bubble, const char* text);

  Weak<ApparelInventoryPanel> inventoryPanel;
  Ref<FTECoverPanel> coverPanel;
  Step nextStep = Step::Tab;
  Ref<::Run> stepRoutine;
};
