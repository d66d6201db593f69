#pragma once
#include <string>

#include "engine/outside/OutsideClient.h"

// Surveys that pay credits, on the service's own screen. The stand-in shows nothing.
class SurveysClient : public OutsideClient<SurveysClient> {
 public:
  virtual void SetAppUserId(const std::string& /*userId*/) {}
  virtual void ShowSurveys();
};
