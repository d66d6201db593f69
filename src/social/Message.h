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
  std::string messageId;
  std::string data;  // a JSON object

  // Values from `data`; empty if missing.
  std::string UserId() const { return Value("giverUserId"); }
  std::string UserName() const { return Value("giver"); }
  std::string Code() const { return Value("code"); }
  std::string Subtype() const { return Value("subtype"); }
  std::string Receiver() const { return Value("receiver"); }
  std::string Value(std::string_view key) const;

  void Fields(XmlFields& f);
};
