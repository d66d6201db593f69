#pragma once
#include <set>

#include "engine/data/XmlDocument.h"

// While one lives, whatever a document holds and no record asks for is logged. For files that people write by hand: a
// misspelt name says so.
class UnknownXmlLog {
 public:
  UnknownXmlLog() { current = this; }
  ~UnknownXmlLog() { current = nullptr; }
  UnknownXmlLog(const UnknownXmlLog&) = delete;
  UnknownXmlLog& operator=(const UnknownXmlLog&) = delete;

  // Told by the reading of records.
  static void Saw(const XmlElement* element) {
    if (current) current->elements.insert(element);
  }
  static void Saw(const XmlAttribute& attribute) {
    if (current) current->attributes.insert(&attribute);
  }
  static void HasRead(const XmlDocument& document) {
    if (current) current->Report(document);
  }

 private:
  void Report(const XmlDocument& document);

  static inline UnknownXmlLog* current = nullptr;
  std::set<const XmlElement*> elements;
  std::set<const XmlAttribute*> attributes;
};
