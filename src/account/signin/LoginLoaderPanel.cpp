/*
 * Fills the panel from a message and hides the picture area or the enter button if the message has
 * no image URL or link text.
 */
#include "account/signin/LoginLoaderPanel.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "social/Message.h"

PANEL(CreateLoginLoaderPanel, LoginLoaderPanel, "LoginLoaderPanel", BaseWidth)

void LoginLoaderPanel::Init(const Message& message) {
  ad->SetActive(!message.imageUrl.empty());
  if (!message.imageUrl.empty()) ImageLoader::Load(this, message.imageUrl, streamedImage);
  buttonEnter->gameObject->SetActive(!message.linkText.empty());
  buttonEnterLabel->SetText(ToUpper(message.linkText));
  header->SetText(message.header);
  description->SetText(message.body);
}
// Load() was given this panel, so the loader has to drop it here.
void LoginLoaderPanel::Destroyed() { ImageLoader::Remove(this); }
