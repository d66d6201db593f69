#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "tutorial/covers/FTECoverPanel.h"

class ApparelInventoryItemEnttry;
class ApparelInventoryPanel;

// Guides the player through wearing and upgrading a first piece of apparel. The wardrobe calls `AdvanceFte` after each
// step.
class FTEApparelCommand final : public TypedBaseCommand<FTEApparelCommand> {
 public:
  static Ref<FTEApparelCommand> Create(BaseCommand* parent, ApparelInventoryPanel* panel);
  void AdvanceFte();
  void HoldPresses();  // until the next step, while a request is pending
  void EndFte();       // only has an effect after the last step
  void SkipToEnd();    // skips to the last step, the way back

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
