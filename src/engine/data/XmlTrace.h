#pragma once
#include "engine/data/XmlDocument.h"

// What records ask of documents, told to a `DebugXmlReader` if there is one. Optimised builds have none.
namespace XmlTrace {
#ifdef NDEBUG
inline void AskedForAttribute(const char*, const char*) {}
inline void AskedForElement(const XmlDocument&, const char*, const XmlElement*) {}
#else
void AskedForAttribute(const char* name, const char* value);  // absent: the element hasn't got it
void AskedForElement(const XmlDocument& document, const char* name, const XmlElement* found);
#endif
}  // namespace XmlTrace

#ifndef NDEBUG
// While one lives, everything that is read from XML is logged: what was asked for, and what was there.
class DebugXmlReader final {
 public:
  DebugXmlReader();
  ~DebugXmlReader();
  DebugXmlReader(const DebugXmlReader&) = delete;
  DebugXmlReader& operator=(const DebugXmlReader&) = delete;
};
#endif
