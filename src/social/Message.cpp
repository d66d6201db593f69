#include "social/Message.h"

#include "engine/data/Json.h"

void Message::Fields(XmlFields& f) {
  f.Attribute("MessageId", messageId);
  f.Attribute("Name", name);
  f.Attribute("Header", header);
  f.Attribute("Body", body);
  f.Attribute("LinkText", linkText);
  f.Attribute("ImageUrl", imageUrl);
  f.Attribute("Action", action);
  f.Attribute("JSON", json);
  f.Attribute("LinkType", linkType);
  f.Attribute("IsUrgent", isUrgent);
}

void OtherMessage::Fields(XmlFields& f) {
  f.Attribute("Type", type);
  f.Attribute("MessageId", messageId);
  f.Attribute("Data", data);
}

std::string OtherMessage::Value(std::string_view key) const {
  const auto members = ReadJsonObject(data);
  if (!members) return {};
  for (const auto& [name, value] : *members) {
    if (name == key) return value;
  }
  return {};
}
