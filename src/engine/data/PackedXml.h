#pragma once
#include <string>

// The compact form in which the media server offers definition files; XmlDocument reads it. For the local server and
// for tests. Fails on a document with more than 65,535 texts or elements.
std::string PackXml(const std::string& xml);
