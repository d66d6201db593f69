#pragma once
#include "engine/data/XmlDocument.h"

// Reports what records read to a `DebugXmlReader`. Does nothing in optimised builds.
namespace XmlTrace {
#ifdef NDEBUG
inline void AskedForAttribute(const char*, const char*) {}
inline void AskedForElement(const XmlDocument&, const char*, const XmlElement*) {}
#else
void AskedForAttribute(const char* name, const char* value);  // null: the element has no such attribute
void AskedForElement(const XmlDocument& document, const char* name, const XmlElement* found);
#endif
}  // namespace XmlTrace

#ifndef NDEBUG
// While an instance exists, logs everything that is read from XML: the requested names and the values found.
class DebugXmlReader final {
 public:
  DebugXmlReader();
  ~DebugXmlReader();
  DebugXmlReader(const DebugXmlReader&) = delete;
  DebugXmlReader& operator=(const DebugXmlReader&) = delete;
};
#endif
