#pragma once
#include "engine/object/Component.h"

class BoostRemainingTimePanel;
class HeaderCommand;
struct PowerUpItem;
enum class InAppSubPanel;

// What the header opens itself, over the screen in front: the balances, the times of power-ups, a question. All but
// those times are commands below the header's.
class HeaderScreens final : public Component {
 public:
  Routine OpenPurchaseFlow(InAppSubPanel page);
  Routine RenewMembership(PowerUpItem membership);
  void OpenBoostDialog();

  bool AreOpen() const;
  void Close();

 private:
  HeaderCommand* Header() const;

  Ref<BoostRemainingTimePanel> boostPanel;
  bool purchaseFlowUp = false;
};
