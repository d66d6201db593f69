#pragma once
#include <string>

// Creates the compact form of definition files that XmlDocument reads, for the local server and for tests. Throws if
// the document has more than 65,535 texts or elements.
std::string PackXml(const std::string& xml);
