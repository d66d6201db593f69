/*
 * Creates one button for each shootout and attaches it to the panel's click listener; each button
 * keeps its own copy of the data, so it doesn't depend on the list passed in.
 */
#include "events/shootouts/levels/ShootoutsSelectActivePanel.h"

#include "engine/ui/templates/Template.h"

PANEL(CreateShootoutsSelectActivePanel, ShootoutsSelectActivePanel, "Shootouts/SelectActive/ShootoutsSelectActivePanel",
      BaseWidth)

void ShootoutsSelectActiveButton::Init(const ShootoutData& data) {
  shootout = data;
  label->SetText(data.name);
}

void ShootoutsSelectActivePanel::Init(const std::vector<ShootoutData>& shootouts) {
  for (const ShootoutData& shootout : shootouts) {
    const auto button = Instantiate(buttonTemplate, grid);
    button->Init(shootout);
    clickListener->Attach(button->gameObject);
  }
}
