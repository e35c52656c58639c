#include "engine/physics.h"
COMPONENT(Body);
void Body::Created() {}
void Body::Enabled() {}
void Body::Disabled() {}

Object &Contact::Other() const { return otherBody ? *otherBody : *other.object; }
