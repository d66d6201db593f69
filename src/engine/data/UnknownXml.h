#pragma once
#include <set>

#include "engine/data/XmlDocument.h"

// While an instance exists, logs everything in a document that no record reads, such as misspelt names in hand-written
// files.
class UnknownXmlLog {
 public:
  UnknownXmlLog() { current = this; }
  ~UnknownXmlLog() { current = nullptr; }
  UnknownXmlLog(const UnknownXmlLog&) = delete;
  UnknownXmlLog& operator=(const UnknownXmlLog&) = delete;

  // Called by the code that reads records.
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
