import Zorna.Navigation

BaseSubPanel { }
