#pragma once
#include "engine/data/XmlFields.h"

// A message of the system to the player.
struct Message {
  std::string messageId, name, header, body, linkText, imageUrl, action, json, linkType;
  bool isUrgent = false;
  void Fields(XmlFields& f);
};

// A gift or other message that waits for the player.
struct OtherMessage {
  std::int32_t type = 0;
  std::string messageId, data;
  void Fields(XmlFields& f);
};
