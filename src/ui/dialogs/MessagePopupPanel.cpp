#include "ui/dialogs/MessagePopupPanel.h"

PANEL(CreateMessagePopupPanel, MessagePopupPanel, "MessagePopupPanel", FixedSize)

void MessagePopupPanel::Init(const MessagePopupFunction& function) {
  errorMessageTitleLabel->SetText(function.mainWarningText);
  errorMessageDescriptionLabel->SetText(function.subWarningText);
  std::vector<Place*> places{&left, &middle, &right};
  if (function.buttons.size() == 1) places = {&middle};
  if (function.buttons.size() == 2) places = {&left, &right};
  for (std::size_t i = 0; i < std::min(places.size(), function.buttons.size()); ++i) {
    places[i]->button->SetActive(true);
    places[i]->label->SetText(function.buttons[i].buttonName);
    places[i]->function = function.buttons[i].buttonFunction;
  }
}

Ref<ClickListener> MessagePopupPanel::CreateClickListener() const {
  const auto listener = New<ClickListener>();
  for (const Place* place : {&left, &middle, &right}) {
    if (place->button->IsActiveInTree()) listener->Attach(static_cast<GameObject*>(place->button));
  }
  return listener;
}

bool MessagePopupPanel::Click(const GameObject* clicked) const {
  for (const Place* place : {&left, &middle, &right}) {
    if (static_cast<GameObject*>(place->button) == clicked) return place->function && place->function();
  }
  return true;
}
