#include "net/api/progression/SetFteCheckpointRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetFteCheckpointRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("FteStepId", fteStepId);
  parameters.Add("IsModular", isModular ? "True" : "False");
}

void SetFteCheckpointResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("FteCurrentStep", fteCurrentStep);
  f.Attribute("FteModuleProgress", fteModuleProgress);
  f.Element("EventResults", eventResults);
}
